namespace Components.Shop;

/// <summary>The shop: offers, gold for money, and everything else for gold.</summary>
[Scene(SceneNames.Shop_Main)]
public sealed class ShopScene : ScreenScene
{
    private const float Top = 136;
    private const float BarHeight = 164;

    protected override Installer Build(Node page, Canvas canvas)
    {
        // The goods run below the tabs, which stand still.
        var window = page.Child("Goods").Fill(0, Top + 132, 0, BarHeight - 14);
        var scroll = window.Scroll();
        scroll.Content.Add(new Line { IsColumn = true, FitsContent = true, Gap = 28, Align = Engine.Align.Top, Padding = new Sides(0, 0, 18, 60) });

        var renewal = page.Child("Renewal").Place(32, Top + 136, 1016, 92);
        renewal.Panel(Plates.Dark);
        renewal.Child("Text").Place(34, 18, 350, 56).Term(Captions.Shop.RenewIn, Letters.BodyOnDark).Align = Engine.Align.Left;

        var host = page.Child("Host").PlaceLow(110, BarHeight + 30, 860, 740);
        host.Child("Figure").Fasten(Anchors.Bottom, 0, 360, 720, 720).Figure(Figures.Mascot.File, Figures.Mascot.Idle);
        var view = new ShopScreen(window, scroll)
        {
            Sections = page.Child("Sections").Place(32, Top + 18, 880, 104).Add(new Tabs(Captions.Shop.Special, Captions.Shop.Bank, Captions.Shop.Goods)
            {
                Pictures = [Art.Icons.Gift, Art.Icons.Gold, Art.Icons.Shop], TextSize = 34,
            }),
            InfoButton = page.Child("Info").Place(942, Top + 18, 104, 104).RoundButton(Ramp.Blue, Art.Lobby.Info).Sounding(Sounds.Slide),
            Renewal = renewal,
            RenewalTime = renewal.Child("Time").Place(400, 18, 250, 56).TimerPill(34),
            UpdateButton = renewal.Child("Renew").Place(700, 9, 288, 70).PushButton(Ramp.Purple, Captions.Shop.Renew, 36).Sounding(),
            Host = host,
            HostSays = host.Child("Words").Place(0, 0, 860, 170).Bubble(Letters.Body.Sized(42), 0.5f),
            Rules = canvas.Node.Child("Rules").Fill(0, Top + 132, 0, BarHeight - 14).Add(new RulesSheet(Captions.Shop.Rules)),
        };
        return new ShopInstaller(view, canvas);
    }
}
