using System.Text.Json;
using Components.Banners;

namespace Components.Shop;

/// <summary>An offer among the shop's goods, as the catalogue describes it.</summary>
public sealed class ShopOffer : BlueprintView
{
    public const float Width = 1016;
    public const float Height = 312;

    private ConfigurableContent _content = null!;
    private Label _price = null!;
    private Node _oldPrice = null!;
    private Node _discount = null!;
    private Label _timer = null!;

    public PushButton BuyButton { get; private set; } = null!;

    public void SetupContent(IReadOnlyDictionary<string, JsonElement> config)
    {
        _oldPrice.Active = config.ContainsKey("OldPrices");
        _discount.Active = config.ContainsKey("DealFormat");
        _content.Setup(config);
        BuyButton.Label.Plain = _price.Text;
    }

    public void Timer(int seconds) => _timer.Plain = TimeSpan.FromSeconds(seconds).TimerTextFormatter();

    protected override void Build(Blueprint blueprint)
    {
        Node.Size = new Vector2(Width, Height);
        var ramp = BannerGround.RampOf(blueprint);
        BannerGround.Build(Node, blueprint);
        BannerGround.BuildHero(Node, blueprint, 268, 190);

        var title = Node.Child("Title").Place(40, 22, 540, 82).Label("", ramp.Text(62));
        title.Align = Align.Left;
        var text = Node.Child("Text").Place(40, 98, 520, 54).Label("", ramp.Text(33));
        text.Align = Align.Left;
        BuyButton = Node.Child("Buy").Place(40, 172, 312, 104).PushButton(Ramp.Green, "", 56).Sounding(Sounds.ButtonPlasticClick);

        _price = Node.Child("Price").Label("", Letters.Caption);
        _price.Node.Active = false;
        _oldPrice = Node.Child("OldPrice").Place(372, 168, 200, 54);
        var old = _oldPrice.Child("Text").Fill().Label("", Letters.HeadingOnDark.Sized(40));
        _oldPrice.Child("Line").Centre(150, 6).Panel(Ramp.Coral.Lip);
        _timer = Node.Child("Timer").Place(372, 226, 220, 52).TimerPill(30);
        _discount = Node.Child("Discount").Fasten(Anchors.TopRight, -348, -62, 148, 148);
        _discount.Panel(BannerPlates.Burst);
        _discount.Angle = 0.16f;
        var discount = _discount.Child("Text").Fill(16).Label("", Letters.Number.Sized(40).In(Ramp.Coral.Lip));

        _content = Node.Add(new ConfigurableContent(
            new FormatText(_price, "{0}", new CurrencyArg("Prices")),
            new FormatText(old, "{0}", new CurrencyArg("OldPrices")),
            new FormatText(discount, "-{0}", new ArgFromParameter("DealFormat")),
            new LocalizableFormatText(title, blueprint.Value("title", "")),
            new LocalizableFormatText(text, blueprint.Value("text", ""), new ArgFromParameter("Chips"), new ArgFromParameter("Gold"), new ArgFromParameter("PowerDice"))));
    }
}
