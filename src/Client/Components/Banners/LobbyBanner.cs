using System.Text.Json;

namespace Components.Banners;

/// <summary>A small banner in the lobby: an offer of the shop, or something that goes on for a while.</summary>
public sealed class LobbyBanner : BlueprintView
{
    public const float Width = 1016;
    public const float Height = 224;

    private const string Header = "Header";

    private ConfigurableContent _content = null!;
    private Node _timerPill = null!;
    private Node _timerIcon = null!;
    private Label _timer = null!;
    private Node _text = null!;

    public Button Button { get; private set; } = null!;

    /// <summary>The parameters of a banner that knows nothing but its title's key; that of the second line has "_sub" behind it.</summary>
    public static IReadOnlyDictionary<string, JsonElement> Named(string title) => new Dictionary<string, JsonElement> { [Header] = JsonElement.Parse(JsonSerialization.ToJson(title)) };

    public void SetupContent(IReadOnlyDictionary<string, JsonElement> config) => _content.Setup(config);

    /// <param name="seconds">Below 0 for what stands as long as it may. Its text has the timer's place, too.</param>
    public void SetTimer(int seconds)
    {
        _timerPill.Active = seconds >= 0;
        _text.Place(40, 94, 540, seconds >= 0 ? 50 : 100);
        _timerIcon.Active = seconds > 0;
        if (seconds > 0)
            _timer.Plain = TimeSpan.FromSeconds(seconds).TimerTextFormatter();
        else
            _timer.Term(Captions.Banners.Ended);
    }

    protected override void Build(Blueprint blueprint)
    {
        Node.Size = new Vector2(Width, Height);
        var face = Node.Child("Face").Fill();
        BannerGround.Build(face, blueprint);
        BannerGround.BuildHero(face, blueprint, 184, 170);

        var outline = blueprint.Value("outline", "") is { Length: > 0 } colour ? Colour.Of(colour) : BannerGround.RampOf(blueprint).Lip;
        var title = face.Child("Title").Place(40, 18, 560, 80).Label("", BannerPlates.Title(outline));
        _text = face.Child("Text").Place(40, 94, 540, 50);
        var text = _text.Label("", BannerPlates.Text(outline), Fit.Wrap);
        title.Align = text.Align = Align.Left;
        var timer = _timerPill = face.Child("Timer").Place(38, 150, 226, 52);
        _timer = timer.TimerPill(32);
        _timerIcon = timer.Find("Stopwatch")!;

        // Whoever knows the banner only by its address names the text in its parameters.
        var name = blueprint.Value("title", "");
        _content = Node.Add(new ConfigurableContent(
            new LocalizableFormatText(title, name) { FormatLocalizationKeyAddress = Header },
            name.Length == 0
                ? new LocalizableFormatText(text, "") { FormatLocalizationKeyAddress = Header, FormatPostfix = "_sub" }
                : new LocalizableFormatText(text, blueprint.Value("text", ""), new ArgFromParameter("Chips"), new ArgFromParameter("Gold"), new ArgFromParameter("PowerDice"))));
        Button = Node.Add<Button>();
        Button.Look.Subscribe(look => face.Scale = new Vector2(look switch { ButtonLook.Hovered => 1.01f, ButtonLook.Pressed => 0.97f, _ => 1 }));
    }
}
