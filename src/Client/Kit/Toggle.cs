namespace Kit;

/// <summary>A switch with an ivory knob; a check or a cross beside it says what it stands on.</summary>
public sealed class Toggle : Component
{
    private Image _track = null!;
    private Image _sign = null!;
    private Node _handle = null!;
    private Tween? _slide;

    public Live<bool> IsOnNow { get; } = new(true);
    public Button Button { get; private set; } = null!;

    protected override void Joined()
    {
        Node.SizeDelta = new Vector2(176, 84);
        Button = Node.Add(new Button { Repeats = true });
        _track = Node.Add(new Image());
        _sign = Node.Child("Sign").Add(new Image { KeepAspect = true });
        _handle = Node.Child("Knob").Centre(80, 80, 0, 1);
        _handle.Panel(Plates.ToggleKnob);
        Button.Clicked += () => IsOnNow.Value = !IsOnNow.Value;
        IsOnNow.Subscribe(Show);
    }

    private void Show(bool on)
    {
        _track.Sprite = on ? Plates.ToggleOn : Plates.ToggleOff;
        _sign.Sprite = GameLoop.Current.Pictures[on ? Art.Icons.Check : Art.Icons.Close];
        _sign.Alpha = on ? 1 : 0.6f;
        _sign.Node.Centre(50, 50, on ? -44 : 44, 0);
        _slide?.Stop();
        if (Node.IsAwake && Node.ActiveInTree)
            _slide = _handle.MoveToX(on ? 46 : -46, 0.15).Ease(Ease.OutCubic);
        else
            _handle.Anchored = new Vector2(on ? 46 : -46, 1);
    }
}
