namespace Components.Common;

/// <summary>Tells of touches anywhere on the screen and takes none of them: what is open closes itself, and what was touched answers too.</summary>
public sealed class NonBlockingRaycastInteraction : Component, IUpdate
{
    private readonly HashSet<Node> _ignoredObjects = [];
    private float _currentDelay;

    public event Action? OnPointerDown;

    public bool Interactive { get; set; } = true;

    /// <summary>Seconds from one report to the next, also while the finger stays down.</summary>
    public float InputDelay { get; init; } = 0.1f;

    /// <summary>A press on this control is not told.</summary>
    public void AddObjectToIgnoreList(Node control) => _ignoredObjects.Add(control);

    public void RemoveObjectFromList(Node control) => _ignoredObjects.Remove(control);
    public void ClearIgnoreList() => _ignoredObjects.Clear();

    public void Update()
    {
        var input = GameLoop.Current.Input;
        if (!ReduceDelayAndReturnReady() || !Interactive || !input.IsDown || input.Selected is { } control && _ignoredObjects.Contains(control))
            return;
        _currentDelay = InputDelay;
        OnPointerDown?.Invoke();
    }

    private bool ReduceDelayAndReturnReady()
    {
        if (_currentDelay <= 0)
            return true;
        _currentDelay -= GameLoop.Current.Clock.Step;
        return false;
    }
}
