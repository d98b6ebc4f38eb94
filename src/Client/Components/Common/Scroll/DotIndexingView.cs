namespace Components.Common;

/// <summary>A dot for each page, with a bright one over the present.</summary>
public sealed class DotIndexingView : Component
{
    private const float Size = 14;
    private const float Step = 36;

    private readonly List<Node> _dotsPositions = [];
    private Node _activeDot = null!;
    private Tween? _movementTween;
    private int _count;

    public double MoveDuration { get; init; } = 0.22;

    /// <summary>A single page has no dots.</summary>
    public void SetCount(int count)
    {
        _count = count;
        _activeDot.Active = count > 1;
        while (count > 1 && _dotsPositions.Count < count)
        {
            var dot = Node.Child("Dot").Centre(Size, Size);
            dot.Panel(Plates.Dot);
            dot.Index = 0;
            _dotsPositions.Add(dot);
        }
        foreach (var (index, dot) in _dotsPositions.Index())
        {
            dot.Active = count > 1 && index < count;
            dot.Anchored = new Vector2(PlaceOf(index), 0);
        }
    }

    public void MoveToPosition(int index)
    {
        if (index < 0 || index >= _count)
            return;
        _movementTween?.Stop();
        _movementTween = _activeDot.MoveToX(PlaceOf(index), MoveDuration).Ease(Ease.InOutCubic);
    }

    public void SetAtPosition(int index)
    {
        if (index < 0 || index >= _count)
            return;
        _movementTween?.Stop();
        _activeDot.Anchored = new Vector2(PlaceOf(index), 0);
    }

    protected override void Joined()
    {
        _activeDot = Node.Child("ActiveDot").Centre(2 * Size, Size + 2);
        _activeDot.Panel(Plates.ActiveDot);
        _activeDot.Active = false;
    }

    private float PlaceOf(int index) => (index - (_count - 1) / 2f) * Step;
}
