using System.Text.Json;

namespace Components.Banners;

/// <summary>Something that is sold for money for a while. The catalogue says how it looks, the offer's parameters what stands there.</summary>
public abstract class OfferView : BlueprintView
{
    private readonly List<DynamicContent> _contents = [];
    private ConfigurableContent _content = null!;
    private Label _price = null!;
    private Node _oldPrice = null!;
    private Node _discount = null!;
    private Label _timer = null!;

    public PushButton BuyButton { get; private set; } = null!;

    public virtual void SetupContent(IReadOnlyDictionary<string, JsonElement> config)
    {
        _oldPrice.Active = config.ContainsKey("OldPrices");
        _discount.Active = config.ContainsKey("DealFormat");
        _content.Setup(config);
        if (config.ContainsKey("Prices"))
            BuyButton.Label.Plain = _price.Text;
        else
            BuyButton.Label.Term(Captions.Shop.Free);
    }

    /// <param name="seconds">Below 0 for what stands as long as it may.</param>
    public void Timer(int seconds)
    {
        _timer.Node.Parent!.Active = seconds >= 0;
        _timer.Plain = TimeSpan.FromSeconds(Math.Max(0, seconds)).TimerTextFormatter();
    }

    /// <summary>Ends the building: from now on the parts show the offer.</summary>
    protected void Show(Blueprint blueprint, Label title, Label text, PushButton buy, Label timer)
    {
        (BuyButton, _timer) = (buy, timer);
        _price = Node.Child("Price").Label("", Letters.Caption);
        _price.Node.Active = false;
        _contents.Add(new FormatText(_price, "{0}", new CurrencyArg("Prices")));
        _contents.Add(new LocalizableFormatText(title, blueprint.Value("title", "")));
        _contents.Add(new LocalizableFormatText(text, blueprint.Value("text", ""), new ArgFromParameter("Chips"), new ArgFromParameter("Gold"), new ArgFromParameter("PowerDice")));
        _content = Node.Add(new ConfigurableContent([.. _contents]));
    }

    /// <summary>What it costs at other times, struck out.</summary>
    protected void OldPrice(Node place, TextStyle style)
    {
        _oldPrice = place;
        _contents.Add(new FormatText(place.Child("Text").Fill().Label("", style), "{0}", new CurrencyArg("OldPrices")));
        place.Child("Line").Centre(style.Size * 3.75f, style.Size * 0.15f).Panel(Ramp.Coral.Lip);
    }

    /// <summary>How much cheaper it is.</summary>
    protected void Discount(Node place)
    {
        _discount = place;
        place.Panel(BannerPlates.Burst);
        place.Angle = 0.16f;
        _contents.Add(new FormatText(place.Child("Text").Fill(16).Label("", Letters.Number.Sized(place.Size.X * 0.27f).In(Ramp.Coral.Lip)), "-{0}", new ArgFromParameter("DealFormat")));
    }
}
