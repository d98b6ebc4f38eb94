namespace Components.Common;

/// <summary>Tells which of a content's children is nearest to the middle of the window.</summary>
public sealed class CurrentScrollItemReporter(Node content, Node viewport) : Component
{
    private int _currentIndex;

    public int CurrentIndex
    {
        get => _currentIndex;
        private set
        {
            if (_currentIndex == value)
                return;
            _currentIndex = value;
            OnIndexChanged?.Invoke(value);
        }
    }

    public event Action<int>? OnIndexChanged;

    public void UpdateIndex()
    {
        var (nearest, distance) = (0, float.MaxValue);
        foreach (var (index, child) in content.Children.Index())
            if (Vector2.Distance(child.PointTo(viewport, Vector2.Zero), viewport.Rect.Middle) is var own && own < distance)
                (nearest, distance) = (index, own);
        CurrentIndex = nearest;
    }
}
