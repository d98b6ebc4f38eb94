using System.Numerics;
using Components.Common;
using Core;
using Engine;
using Kit;

namespace Pictures;

/// <summary>The views that many screens share, on one page.</summary>
[Scene(Name)]
internal sealed class ViewSheet : Scene
{
    public new const string Name = "Views";

    public static readonly SceneStates States = new(Name, ("all", studio =>
    {
        studio.Opens(Name);
        studio.Passes(1);
    }));

    protected override void Build(Node root)
    {
        var canvas = root.Canvas(Layers.Messages);
        canvas.Full.Panel(Ink.Plum500);
        var page = canvas.Page;

        foreach (var (i, (width, height)) in new[] { (320, 420), (240, 240), (150, 150) }.Index())
        {
            var card = page.Child("Card").Place(40 + i * 350, 40, width, height);
            card.Panel(Plates.CreamCard);
            card.Child("Table").Fill(24).Picture("tables/duel_3");
            card.Lock(40, useShortCaption: i == 2).SetUnlockAtLevelCondition(5);
        }

        var popup = page.Child("Chests").Add<ChestsMiniPopupView>();
        popup.SetupChests([new(0, "wooden"), new(1500, "free"), new(3000, "free"), new(4500, "free")]);
        popup.SetPosition(new Vector2(20, 20));
        popup.Show();

        var awaited = page.Child("Awaited").Place(760, 520, 260, 260);
        awaited.Panel(Plates.Tile);
        awaited.LoadedPicture().AssetName = "Nowhere";
        page.Child("Small").Place(800, 820, 140, 140).SmallLoadedPicture().AssetName = "Nowhere";

        var dots = page.Child("Dots").Place(40, 980, 400, 30).Add<DotIndexingView>();
        dots.SetCount(5);
        dots.SetAtPosition(1);
        page.Child("Bet").Place(500, 980, 300, 96).PushButton(Ramp.Green, "", 46).Node.Add<ButtonWithBetView>().SetBet(500);

        for (var league = 0; league < 8; league++)
        {
            var avatar = page.Child("Avatar").Place(40 + league % 4 * 250, 1130 + league / 4 * 270, 220, 220).Add<LeagueAvatar>();
            avatar.League = league;
        }
    }

    private sealed class LeagueAvatar : Component
    {
        public int League { get; set; }

        protected override void Start()
        {
            var avatar = Node.Add<AvatarWithFrameView>();
            avatar.SetLeague(League);
            avatar.SetLeagueRank(League + 1);
        }
    }
}
