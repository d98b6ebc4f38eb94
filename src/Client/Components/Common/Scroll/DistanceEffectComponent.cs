namespace Components.Common;

/// <summary>Something that fades and shrinks with its distance from the middle.</summary>
public sealed class DistanceEffectItemView(Group canvasGroup) : Component
{
    public Node Rect => Node;

    public void SetAlpha(float alpha) => canvasGroup.Alpha = alpha;
}

/// <summary>Makes a carousel's outer items smaller and paler than the one in the middle.</summary>
public sealed class DistanceEffectComponent(Node center) : Component
{
    private readonly List<DistanceEffectItemView> _items = [];

    /// <summary>The distance at which the curves end.</summary>
    public float MaxDistance { get; init; } = 500;
    public Ease ScaleCurve { get; init; } = new(t => 1 - 0.16f * t);
    public Ease AlphaCurve { get; init; } = new(_ => 1);

    public IReadOnlyList<DistanceEffectItemView> Items => _items;

    /// <summary>For the scroll view's <see cref="ScrollView.Moved"/>.</summary>
    public void UpdateModifiers(Vector2 value)
    {
        foreach (var item in _items)
            Apply(item);
    }

    public void AddAndApplyEffect(DistanceEffectItemView item)
    {
        _items.Add(item);
        Apply(item);
    }

    public void Clear() => _items.Clear();

    private void Apply(DistanceEffectItemView item)
    {
        var share = Vector2.Distance(item.Rect.World, center.World) / MaxDistance;
        if (!float.IsNormal(share))
            share = 0;
        item.Rect.Scale = new Vector2(ScaleCurve.At(share));
        item.SetAlpha(AlphaCurve.At(share));
    }
}
