namespace GameUI;

/// <summary>A panel that the player pulls out of an edge and pushes back.</summary>
public sealed class PanelDragController(Node panel, Node openedPosition, Node closedPosition, float animationDuration) : Component, IDrag
{
    private const float Nothing = 1e-5f;

    private Tween? _move;
    private Vector2 _panelAtStart;
    private Vector2 _pointerAtStart;

    /// <summary>How far it is closed: 1 when closed, 0 when open.</summary>
    public event Action<float>? OnPanelPositionChanged;

    /// <summary>It is open, or about to be.</summary>
    public bool IsShown { get; private set; }

    public Vector2 FullPath => openedPosition.World - closedPosition.World;
    public Vector2 DragAxis => FullPath.Length() > Nothing ? Vector2.Normalize(FullPath) : Vector2.Zero;

    public void Show() => MoveToPosition(true);
    public void Hide() => MoveToPosition(false);

    public void MoveToPosition(bool shown)
    {
        IsShown = shown;
        _move?.Stop();
        _move = panel.MoveWorld((shown ? openedPosition : closedPosition).World, animationDuration).Stepped(Report);
    }

    void IDrag.DragBegan(Pointer pointer)
    {
        (_pointerAtStart, _panelAtStart) = (pointer.World, panel.World);
        _move?.Stop();
    }

    void IDrag.Dragged(Pointer pointer)
    {
        MoveBy(DragAxis * Vector2.Dot(pointer.World - _pointerAtStart, DragAxis));
        Report();
    }

    void IDrag.DragEnded(Pointer pointer) =>
        MoveToPosition(Vector2.Distance(panel.World, closedPosition.World) >= Vector2.Distance(panel.World, openedPosition.World));

    protected override void Wake()
    {
        panel.World = closedPosition.World;
        Report();
    }

    /// <summary>Not beyond the closed end, and beyond the open one only against a growing resistance.</summary>
    private void MoveBy(Vector2 way)
    {
        var closed = closedPosition.World;
        var offset = way + _panelAtStart - closed;
        var along = Vector2.Dot(FullPath, offset) < 0 ? 0 : offset.Length();
        var length = FullPath.Length();
        if (along > length)
            along = length + MathF.Sqrt(along - length) * 0.5f;
        panel.World = closed + DragAxis * along;
    }

    private void Report()
    {
        var left = panel.World - openedPosition.World;
        var share = Vector2.Dot(left, FullPath) < 0 ? Math.Min(left.Length() / FullPath.Length(), 1) : 0;
        OnPanelPositionChanged?.Invoke(share > 1 - Nothing ? 1 : share < Nothing ? 0 : share);
    }
}
