namespace Kit;

/// <summary>A small dark bubble that explains its owner while the mouse rests on it.</summary>
public sealed class Tooltip(string term) : Component, IHover
{
    private const double Patience = 0.5;

    private Node? _bubble;
    private IDisposable? _waiting;

    protected override void Joined() => Node.Hit = true;
    protected override void Off() => ((IHover)this).Left();

    void IHover.Entered() => _waiting = GameLoop.Current.Clock.After(Patience, Show);

    void IHover.Left()
    {
        _waiting?.Dispose();
        _bubble?.Destroy();
        _bubble = null;
    }

    private void Show()
    {
        _bubble = new Node("Tooltip").Fasten(Anchors.Top, 0, 44, 360, 64);
        _bubble.Panel(Plates.Pill);
        _bubble.Child("Text").Fill(24, 0, 24, 0).Term(term, Letters.CaptionOnDark);
        _bubble.SetParent(Node, keepPlace: false);
    }
}
