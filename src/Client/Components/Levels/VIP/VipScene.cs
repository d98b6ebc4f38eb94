namespace Components.VIP;

/// <summary>The VIP club: what a membership brings, and below it all levels beside the way that leads through them.</summary>
[Scene(SceneNames.Vip)]
public sealed class VipScene : ScreenScene
{
    private const float BannerBottom = 776;

    protected override Installer Build(Node page, Canvas canvas)
    {
        var levels = page.Child("Levels").Fill(top: BannerBottom).Scroll();
        var view = new VipWindowView(
            Banner(page.Child("Banner").Place(32, 160, 1016, 612)),
            levels.Content.Add(new VipLevelsView(levels)));
        return new VipSceneInstaller(view);
    }

    private VipBannerView Banner(Node banner)
    {
        banner.Panel(VipPlates.Banner);
        banner.Child("Crown").Place(70, 14, 190, 172).Picture(Art.Icons.Crown);
        var title = banner.Child("Title").Place(284, 22, 600, 96).Term(Captions.Vip.Club, Ramp.Rose.Text(78));
        var description = banner.Child("Description").Place(284, 118, 600, 52).Label("", Ramp.Rose.Text(36));
        title.Align = description.Align = Align.Left;
        var info = banner.Child("Info").Place(898, 24, 92, 92).RoundButton(Ramp.Blue, Art.Lobby.Info).Sounding();

        banner.Child("SummedUp").Place(36, 182, 944, 44).Term(Captions.Vip.SummedUp, Ramp.Rose.Text(30));
        var rewards = banner.Child("Rewards").Place(8, 222, 1000, 220).Scroll(horizontal: true);
        var hasShop = Game.Scenes.Known.Contains(SceneNames.Shop_Main);
        var buy = banner.Child("Buy").Place(36, 446, hasShop ? 566 : 944, 130)
            .Add(new PushButton(Ramp.Green, 54) { Glints = true, EndsWithPicture = true }).With(Art.Icons.Gold).Sounding(Sounds.ButtonPlasticClick).Costly();
        var shop = banner.Child("Shop").Place(624, 446, 356, 130).Add(new PushButton(Ramp.Purple, 46)).With(Art.Icons.Shop).Sounding();
        shop.Label.Term(Captions.Lobby.Shop);
        shop.Node.Active = hasShop;

        // Stands on the button while there is nothing to buy.
        var cooldown = banner.Child("Cooldown").Place(36, 446, hasShop ? 566 : 944, 130);
        cooldown.Panel(Plates.Note);
        cooldown.Child("Caption").Fill(24, 12, 24, 66).Term(Captions.Vip.AgainIn, Letters.CaptionOnDark.Sized(32));
        var time = cooldown.Child("Time").Fill(24, 56, 24, 12).Label("", Letters.NumberOnDark.Sized(46));

        return banner.Add(new VipBannerView
        {
            Rewards = rewards.Content,
            Description = description,
            InfoButton = info,
            BuyButton = buy,
            ShopButton = shop,
            CooldownContainer = cooldown,
            Cooldown = time,
        });
    }
}
