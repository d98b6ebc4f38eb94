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
        _timer = Node.Child("Timer").Fasten(Anchors.Bottom, 0, 8, Size + 26, 46);
        _time = _timer.TimerPill(28);
        _timer.Active = false;
        // The railing's ropes run behind it: without a ground of its own it looks crossed out.
        var ground = Node.Child("Ground").Fasten(Anchors.Bottom, 0, -42, 0, 46);
        ground.Panel(Plates.TimerPill);
        ground.Add(new Line { FitsContent = true, Align = Align.Middle, Padding = new Sides(18, 18, 1, 3) });
        Caption = ground.Child("Caption").Centre(0, 42).Term(caption, Letters.NumberOnDark.Sized(30));
        (Caption.FitsContent, Caption.MaxWidth) = (true, 176);
        Badge = Badge.On(Node);
    }
}
