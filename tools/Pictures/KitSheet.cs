using System.Numerics;
using Core;
using Engine;
using Kit;

namespace Pictures;

/// <summary>Every piece of the kit on one page, to be looked at after each change to it.</summary>
[Scene(Name)]
internal sealed class KitSheet : Scene
{
    public new const string Name = "Kit";

    private static readonly (Ramp Ramp, string Name)[] _ramps =
    [
        (Ramp.Green, "Primary"), (Ramp.Orange, "Risk"), (Ramp.Blue, "Side step"), (Ramp.Purple, "Navigate"),
        (Ramp.Cream, "Neutral"), (Ramp.Grey, "Disabled"), (Ramp.Green, "Pressed"), (Ramp.Green, ""),
    ];

    protected override void Build(Node root)
    {
        var canvas = root.Canvas(Layers.Messages);
        canvas.Full.Panel(Ink.Plum500);
        var page = canvas.Page;
        page.Child("Title").Place(40, 20, 700, 60).Label("Component kit", Letters.HeadingOnDark).Align = Align.Left;

        foreach (var (i, (ramp, name)) in _ramps.Index())
        {
            var button = page.Child(name).Place(40 + i % 4 * 254, 128 + i / 4 * 126, 238, 96).PushButton(ramp, "", 36);
            button.Label.Plain = name;
            if (name == "Disabled")
                button.Interactable = false;
            if (name == "Pressed")
                ((IPress)button.Button).Pressed(default);
            if (name == "")
                button.Busy = true;
        }
        ((IHover)page.Find("Navigate")!.Need<Button>()).Entered();
        foreach (var (i, (ramp, icon)) in new[]
        {
            (Ramp.Purple, "settings"), (Ramp.Purple, "back"), (Ramp.Coral, "close"), (Ramp.Blue, "info"),
            (Ramp.Green, "plus"), (Ramp.Blue, "chat"), (Ramp.Purple, "music"), (Ramp.Purple, "sound"),
        }.Index())
            page.Child(icon).Place(42 + i * 128, 418, 92, 92).RoundButton(ramp, "icons/" + icon);

        page.Child("Tabs").Place(40, 572, 620, 92).Add(new Tabs("ui/collection/cups", "ui/collection/dice"));
        ((IHover)page.Find("Tabs/Tab1")!.Need<Button>()).Entered();
        page.Child("On").Place(690, 576, 176, 84).Add<Toggle>();
        page.Child("Off").Place(876, 576, 176, 84).Add<Toggle>().IsOnNow.Value = false;

        page.Child("Chips").Place(54, 732, 260, 64).Add(new Counter("icons/chips", canBuy: true)).Label.Number(128500);
        page.Child("Gold").Place(360, 732, 210, 64).Add(new Counter("icons/gold", canBuy: false)).Label.Number(1240);
        page.Child("Timer").Place(606, 736, 190, 56).TimerPill().Plain = "2h 41m";
        Badge.On(page.Child("A").Place(700, 764, 148, 60)).Text = "!";
        Badge.On(page.Child("B").Place(780, 764, 148, 60)).Text = "3";
        Badge.On(page.Child("C").Place(870, 764, 148, 60), Ramp.Green).Text = "+2";

        var season = page.Child("Season").Place(40, 862, 480, 52).Add(new Bar(Ramp.Gold));
        (season.Progress, season.Label.Text) = (0.62f, "620/1000");
        var parts = page.Child("Parts").Place(550, 862, 490, 52).Add(new Bar(Ramp.Green));
        (parts.Progress, parts.Label.Text) = (0.35f, "7/20");

        var panel = page.Child("Panel").Place(40, 984, 480, 270);
        panel.Panel(Plates.CreamCard);
        panel.Child("Tile").Place(30, 32, 200, 200).Panel(Plates.Tile);
        panel.Child("Chips").Place(76, 50, 108, 108).Picture("icons/chips");
        panel.Child("Amount").Place(30, 165, 200, 60).Label("+950", Letters.Number);
        panel.Child("Sunken").Place(250, 32, 200, 200).Panel(Plates.Sunken);
        panel.Child("Gold").Place(296, 50, 108, 108).Picture("icons/gold");

        var status = page.Child("Status").Place(550, 984, 490, 124);
        status.Panel(Plates.Dark);
        var fox = status.Child("Avatar").Place(14, 6, 104, 104).Add<AvatarFrame>();
        fox.Picture.Sprite = GameLoop.Current.Pictures["avatars/avatar-fox"];
        fox.League = GameLoop.Current.Pictures["leagues/frame-3-silver"];
        fox.RankNumber = 3;
        status.Child("Name").Place(140, 18, 190, 50).Label("Marmalade", Letters.NumberOnDark).Align = Align.Left;
        status.Child("Play").Place(340, 28, 130, 64).PushButton(Ramp.Green, "", 30).Label.Plain = "Play";

        page.Child("Row").Place(550, 1126, 490, 128).Panel(Plates.CreamRow);
        page.Child("Bear").Place(630, 1144, 92, 92).Add<AvatarFrame>().Picture.Sprite = GameLoop.Current.Pictures["avatars/avatar-bear"];

        page.Child("Bubble").Place(40, 1360, 400, 112).Bubble(Letters.Body.Sized(32)).Plain = "Pick the glowing die to score!";
        page.Child("Ribbon").Place(560, 1380, 400, 90).Ribbon(Ramp.Coral, "", 50).Plain = "Title";
        page.Child("Heading").Place(40, 1600, 700, 80).Label("Заголовок Title 56", Letters.ScreenTitle.Sized(56)).Align = Align.Left;
        page.Child("Rays").Place(700, 1500, 360, 360).Panel(Plates.Rays);
        page.Child("Glow").Place(760, 1560, 240, 240).Panel(Plates.Glow);
        page.Child("Chest").Place(790, 1590, 180, 180).Picture("chests/chest-royal-closed");
        page.Child("Mascot").Place(40, 1690, 200, 200).Picture("mascot-puffin");
    }
}
