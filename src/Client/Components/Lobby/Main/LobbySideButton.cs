namespace Components.Lobby;

/// <summary>A thing to do beside the host: a picture to press with its name below, and room for a badge and a countdown.</summary>
public sealed class LobbySideButton(Ramp ramp, string picture, string caption) : Component
{
    public const float Size = 140;

    private Node _timer = null!;
    private Label _time = null!;

    public PushButton Button { get; private set; } = null!;
    public Badge Badge { get; private set; } = null!;
    public Label Caption { get; private set; } = null!;

    /// <summary>What stands on the dark pill over the lower edge; nothing hides the pill.</summary>
    public string Time
    {
        set
        {
            _time.Plain = value;
            _timer.Active = value.Length > 0;
        }
    }

    protected override void Joined()
    {
        Button = Node.Child("Button").Fill().RoundButton(ramp, picture).Sounding();
        _timer = Node.Child("Timer").Fasten(Anchors.Bottom, 0, 8, Size + 4, 46);
        _timer.Panel(Plates.TimerPill);
        _time = _timer.Child("Time").Fill(8, 0, 8, 2).Label("", Letters.NumberOnDark.Sized(30));
        _time.FixedDigits = true;
        _timer.Active = false;
        Caption = Node.Child("Caption").Fasten(Anchors.Bottom, 0, -42, 204, 44).Term(caption, Ramp.Dark.Text(32));
        Badge = Badge.On(Node);
    }
}
