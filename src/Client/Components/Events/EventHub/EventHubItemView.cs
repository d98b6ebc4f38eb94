namespace Components.Events;

/// <summary>One banner among the events: a picture, and on its dark left side what it is and how long it goes on.</summary>
public sealed class EventHubItemView : Component
{
    public const float Width = 1016;
    public const float Height = 248;

    private const float Radius = 40;
    private const double Appearing = 0.2;

    private readonly Ramp _ramp;
    private Node _banner = null!;
    private Node _window = null!;
    private Node _shade = null!;
    private Node _timer = null!;
    private Label _time = null!;

    public EventHubItemView(Ramp ramp) => _ramp = ramp;

    public Label Title { get; private set; } = null!;

    /// <summary>What it is about, or what the time below means.</summary>
    public Label Description { get; private set; } = null!;
    public AdvancedSpriteLoader Picture { get; private set; } = null!;
    public PushButton Enter { get; private set; } = null!;
    public PushButton Reward { get; private set; } = null!;
    public Badge Badge { get; private set; } = null!;

    /// <summary>The whole banner can be pressed.</summary>
    public Button Button { get; private set; } = null!;

    public int TimeLeft
    {
        set
        {
            _timer.Active = value > 0;
            _time.Plain = TimeSpan.FromSeconds(value).TimerTextFormatter();
            Arrange();
        }
    }

    /// <summary>It hasn't begun: dark, and nothing to enter.</summary>
    public bool IsFuture
    {
        set => _shade.Active = value;
    }

    /// <summary>Comes when its picture is there, and hides while another is awaited.</summary>
    public void Appear(bool shown)
    {
        if (Node.Active == shown)
            return;
        Node.Active = shown;
        if (shown)
            _banner.ScaleTo(1, Appearing).From(Vector2.Zero).Ease(Ease.InCubic);
    }

    /// <summary>One of the game's own pictures, which is always there.</summary>
    public void SetPicture(string art) => _window.Child("Own").Fill().Add(new Image { Covers = true }).Sprite = GameLoop.Current.Pictures[art];

    public void Arrange()
    {
        var left = _timer.Active ? 286 : 40;
        Enter.Node.Place(left, 160, 200, 64);
        Reward.Node.Place(left, 160, 250, 64);
    }

    protected override void Joined()
    {
        _banner = Node.Child("Banner").Fill();
        _banner.Panel(EventPlates.BannerGround);
        Button = Node.Add<Button>();
        _window = _banner.Child("Window").Fill(4);
        _window.Add(new Clip { Radius = Radius - 4 });
        var picture = _window.Child("Picture").Fill().Add(new Image { Covers = true });
        Picture = _window.Add(new AdvancedSpriteLoader(picture));
        _banner.Child("Frame").Fill().Panel(EventPlates.BannerFrame);

        Title = _banner.Child("Title").Place(38, 24, 500, 80).Label("", _ramp.Text(56));
        Description = _banner.Child("Description").Place(40, 98, 440, 50).Label("", _ramp.Text(30) with { Weight = Weight.Bold });
        Title.Align = Description.Align = Align.Left;
        _timer = _banner.Child("Timer").Place(38, 166, 214, 54);
        _time = _timer.TimerPill(34);
        Enter = _banner.Child("Enter").Centre(200, 64).PushButton(Ramp.Purple, Captions.Events.Enter, 34).Sounding();
        Reward = _banner.Child("Reward").Centre(250, 64).Add(new PushButton(Ramp.Green, 34) { Glints = true }).With(Art.Icons.Gift).Sounding();
        Reward.Label.Term(Captions.Collect);
        _shade = _banner.Child("Shade").Fill(4);
        _shade.Panel(EventPlates.BannerShade);
        Badge = Badge.On(_banner);
        Node.Active = false;
        Arrange();
    }
}
