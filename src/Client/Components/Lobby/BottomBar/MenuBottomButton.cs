namespace Components.Lobby;

/// <summary>One tab at the foot of the lobby. The open one stands out of the bar.</summary>
public sealed class MenuBottomButton(string icon, string caption) : Component
{
    public const float Width = 216;
    public const float Height = 164;

    private const double SwitchSpeed = 0.2;

    // The open tab's picture and caption are larger.
    private const float SmallIcon = 88;
    private const float LargeIcon = 118;
    private const float IconRise = 26;

    private Image _currentTabActive = null!;
    private Image _iconPlacement = null!;
    private Label _caption = null!;
    private Badge _notification = null!;
    private Tween? _switchTween;
    private bool _active;
    private float _rise;

    public Button Button { get; private set; } = null!;

    public bool Active
    {
        get => _active;
        set => SwitchActive(value);
    }

    public void ShowBadge(int count) => _notification.Count = count;

    protected override void Joined()
    {
        Button = Node.Add<Button>();
        _currentTabActive = Node.Child("Plate").Fasten(Anchors.Bottom, 0, 79, 208, 230).Panel(LobbyPlates.Tab);
        _iconPlacement = Node.Child("Icon").Centre(LargeIcon, LargeIcon).Picture(icon);
        _caption = Node.Child("Caption").Fasten(Anchors.Bottom, 0, 34, Width - 12, 48).Term(caption, Letters.CaptionOnDark.Sized(27));
        _notification = Badge.On(_iconPlacement.Node, height: 54);
        Rise = 0;
    }

    /// <summary>From 0, in the bar, to 1, out of it.</summary>
    private float Rise
    {
        get => _rise;
        set
        {
            _rise = value;
            _currentTabActive.Alpha = value;
            _iconPlacement.Alpha = 0.92f + 0.08f * value;
            _iconPlacement.Node.Scale = new Vector2(float.Lerp(SmallIcon, LargeIcon, value) / LargeIcon);
            _iconPlacement.Node.Anchored = new Vector2(0, 16 + IconRise * value);
        }
    }

    private void SwitchActive(bool value)
    {
        if (_active == value)
            return;
        _active = value;
        _caption.Style = value ? Ramp.Purple.Text(33) : Letters.CaptionOnDark.Sized(27);
        _switchTween?.Stop(StopAt.End);
        _switchTween = Tweening.Of(Node, () => Rise, rise => Rise = rise, value ? 1 : 0, SwitchSpeed);
    }
}
