using Components.Banners;

namespace Components.Shop;

/// <summary>An offer among the shop's goods, as the catalogue describes it.</summary>
public sealed class ShopOffer : OfferView
{
    public const float Width = 1016;
    public const float Height = 312;

    protected override void Build(Blueprint blueprint)
    {
        Node.Size = new Vector2(Width, Height);
        var ramp = BannerGround.RampOf(blueprint);
        BannerGround.Build(Node, blueprint);
        BannerGround.BuildHero(Node, blueprint, 268, 190);

        var title = Node.Child("Title").Place(40, 22, 540, 82).Label("", ramp.Text(62));
        var text = Node.Child("Text").Place(40, 98, 520, 54).Label("", ramp.Text(33));
        title.Align = text.Align = Align.Left;
        OldPrice(Node.Child("OldPrice").Place(372, 168, 200, 54), Letters.HeadingOnDark.Sized(40));
        Discount(Node.Child("Discount").Fasten(Anchors.TopRight, -348, -62, 148, 148));
        Show(blueprint, title, text,
            Node.Child("Buy").Place(40, 172, 312, 104).PushButton(Ramp.Green, "", 56).Sounding(Sounds.ButtonPlasticClick),
            Node.Child("Timer").Place(372, 226, 220, 52).TimerPill(30));
    }
}
