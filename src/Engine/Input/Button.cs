namespace Engine;

public enum ButtonLook { Normal, Hovered, Pressed, Disabled }

/// <summary>What a press means. It draws nothing; the kit gives it its looks by watching <see cref="Look"/>.</summary>
public sealed class Button : Component, IPress, IClick, IHover, IHear
{
    /// <summary>Said to a button, it does what a click does; see <see cref="Node.Tell"/>.</summary>
    public const string PressMessage = "Press";

    private readonly Subject<Unit> _clicks = new();
    private bool _interactable = true;
    private bool _hovered;
    private bool _pressed;

    /// <summary>Off: it looks disabled and still swallows the tap.</summary>
    public bool Interactable
    {
        get => _interactable;
        set
        {
            _interactable = value;
            Show();
        }
    }

    /// <summary>Quick clicks all count: dice, arrows, switches.</summary>
    public bool Repeats { get; set; }

    /// <summary>
    /// What goes with a click doesn't come back. So one that follows closely on another at that place, or on the same key,
    /// doesn't count: it was meant for what was there before.
    /// </summary>
    public bool IsCostly { get; set; }

    /// <summary>A key that does the same as a click, where a click would reach the button.</summary>
    public Key Shortcut { get; set; }

    public Observable<Unit> Clicks => _clicks;
    public event Action? Clicked;

    public Live<ButtonLook> Look { get; } = new(ButtonLook.Normal);

    /// <summary>Interactable, itself and by all groups above.</summary>
    public bool IsUsable => _interactable && Group.AllowsControls(Node);

    /// <summary>Does what a click does, with the same refusals.</summary>
    public void Press()
    {
        if (!IsOn || !IsUsable)
            return;
        if (GameLoop.Current.Log is { TellsAll: true } log)
            log.Debug($"Press on {Node.Path}");
        Clicked?.Invoke();
        _clicks.OnNext(Unit.Default);
    }

    protected override void Joined() => Node.Hit = true;

    protected override void On() => Show();

    protected override void Off()
    {
        (_hovered, _pressed) = (false, false);
        Show();
    }

    void IPress.Pressed(Pointer pointer)
    {
        _pressed = true;
        Show();
    }

    void IPress.Released(Pointer pointer)
    {
        _pressed = false;
        Show();
    }

    void IClick.Clicked(Pointer pointer) => Press();

    void IHear.Hear(string message)
    {
        if (message == PressMessage)
            Press();
    }

    void IHover.Entered()
    {
        _hovered = true;
        Show();
    }

    void IHover.Left()
    {
        _hovered = false;
        Show();
    }

    internal static Button? WithShortcut(Stage stage, Key key, Func<Node, bool> canReach)
    {
        for (var i = stage.Canvases.Count - 1; i >= 0; i--)
            if (stage.Canvases[i] is { IsOn: true, Shown: true } canvas)
                foreach (var button in canvas.Node.Below<Button>())
                    if (button.Shortcut == key && button.IsOn && button.IsUsable && canReach(button.Node))
                        return button;
        return null;
    }

    internal void Show()
    {
        if (Node == null)
            return;
        Look.Value = !IsUsable ? ButtonLook.Disabled : _pressed ? ButtonLook.Pressed : _hovered ? ButtonLook.Hovered : ButtonLook.Normal;
    }
}
