namespace DebugTools;

/// <summary>A number from 0 up, set by pressing or dragging along a bar.</summary>
public sealed class DebugSlider(int most) : Component, IPress, IDrag
{
    private Bar _bar = null!;
    private int _inUse = -1;

    public int Value { get; private set; }

    /// <summary>Writes which number is in use.</summary>
    public void Tell(string name, int inUse)
    {
        if (_inUse == inUse)
            return;
        _inUse = inUse;
        _bar.Label.Text = $"{name} {inUse}";
    }

    protected override void Joined()
    {
        _bar = Node.Add(new Bar(Ramp.Blue));
        Node.Hit = true;
    }

    void IPress.Pressed(Pointer pointer) => Follow(pointer);
    void IPress.Released(Pointer pointer) { }
    void IDrag.DragBegan(Pointer pointer) => Follow(pointer);
    void IDrag.Dragged(Pointer pointer) => Follow(pointer);
    void IDrag.DragEnded(Pointer pointer) => Follow(pointer);

    private void Follow(Pointer pointer)
    {
        _bar.Progress = (pointer.In(Node).X - Node.Rect.Min.X) / Node.Size.X;
        Value = (int)(_bar.Progress * most);
    }
}
