namespace Components.Common;

/// <summary>Turns off the rows of a stack that can't be seen.</summary>
public sealed class VerticalOcclusionScrollContentRect(Node rectContent, Node rectView, VerticalGroupOnDemandComposerComponent verticalGroup) : Component
{
    private Rect _viewBounds;

    /// <summary>Stacks inside the rows, which are looked at after them.</summary>
    public IReadOnlyList<VerticalOcclusionScrollContentRect> CompositeOcclusions { get; init; } = [];

    /// <summary>How much farther the rows are from the content's edge than they say.</summary>
    public float ContentOffset { get; init; }

    public VerticalGroupOnDemandComposerComponent Composer => verticalGroup;
    public Rect ViewBounds => _viewBounds;

    private float Sign => verticalGroup.Inversed ? -1 : 1;

    /// <summary>For the scroll view's <see cref="ScrollView.Moved"/>.</summary>
    public void OnValueChange(Vector2 value)
    {
        var top = Sign * rectContent.Anchored.Y;
        var bottom = top + _viewBounds.Height;
        foreach (var row in verticalGroup.RectTransformReferences)
        {
            var begin = MathF.Abs(ContentOffset - Sign * row.Anchored.Y);
            row.Active = begin <= bottom && begin + row.Size.Y >= top;
        }
        foreach (var inner in CompositeOcclusions)
            if (inner.Node.Active)
                inner.OnValueChange(value);
    }

    public void SetLocalPositionInScrollNormalized(float norm)
    {
        SetLocalPositionStrict((rectContent.Size.Y - _viewBounds.Height) * norm);
        OnValueChange(new Vector2(0, norm));
    }

    public void SetLocalPositionStrict(float position) => rectContent.Anchored = rectContent.Anchored with { Y = Sign * position };

    public void GetViewBounds() => _viewBounds = rectView.Rect;

    protected override void On()
    {
        Measure().Detach();
        GameLoop.Current.View.Resized.Subscribe(_ => GetViewBounds()).RegisterTo(WhileOn);
    }

    private async Task Measure()
    {
        await GameLoop.Current.Clock.EndOfFrame(WhileOn);
        GetViewBounds();
    }
}
