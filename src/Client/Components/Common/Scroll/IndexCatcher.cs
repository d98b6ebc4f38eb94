namespace Components.Common;

/// <summary>Tells on which page a carousel is, looking a little ahead in the direction in which it moves.</summary>
/// <param name="page">As wide as one page.</param>
public sealed class IndexCatcher(ScrollView scroll, Node page) : Component
{
    public enum ScrollDirection { Left = 0, Right = 1 }

    private float _previousX;

    /// <summary>Room before the first page and after the last.</summary>
    public Vector2 Padding { get; set; }

    public float ShiftAmplifier { get; init; } = 120;

    public int CurrentIndex { get; private set; } = -1;
    public ScrollDirection Direction { get; private set; } = ScrollDirection.Right;

    public event Action<int>? OnIndexChange;

    public void OnScrollValueChange(Vector2 value)
    {
        UpdateDirection(value);
        var (width, share) = (page.Size.X, Math.Clamp(value.X, 0, 1));
        var position = share * (scroll.Content.Size.X - Padding.X - Padding.Y - width);
        SetIndex((int)MathF.Round((position + (Direction == ScrollDirection.Right ? ShiftAmplifier : -ShiftAmplifier)) / width));
    }

    public void UpdateDirection(Vector2 value)
    {
        Direction = _previousX > value.X ? ScrollDirection.Left : ScrollDirection.Right;
        _previousX = value.X;
    }

    public void SetIndex(int index)
    {
        var changed = index != CurrentIndex;
        CurrentIndex = index;
        if (changed)
            OnIndexChange?.Invoke(Math.Max(0, index));
    }

    protected override void On() => scroll.Moved += OnScrollValueChange;
    protected override void Off() => scroll.Moved -= OnScrollValueChange;
}
