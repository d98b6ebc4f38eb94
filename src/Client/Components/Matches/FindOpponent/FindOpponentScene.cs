namespace Components.FindOpponent;

/// <summary>The opponent above, on the sea; the player below, in the sunset; the pot at their feet.</summary>
[Scene(SceneNames.FindOpponent)]
public sealed class FindOpponentScene : ScreenScene
{
    private const float AvatarSize = 430;

    protected override Installer Build(Node page, Canvas canvas)
    {
        canvas.Backdrop("Ground").Panel(VersusPlates.Ground);
        var touch = canvas.Backdrop("Touch").Add(new Button { Repeats = true });
        var title = page.Child("Title").Fasten(Anchors.Top, 0, -100, 760, 80).Term(Captions.Search.Title, VersusPlates.Title);
        var hurry = page.Child("Hurry").Fasten(Anchors.Top, 0, -100, 760, 80).Term(Captions.Search.Hurry, VersusPlates.Title);
        var leave = page.Child("Leave").Place(38, 44, 104, 104).RoundButton(Ramp.Purple, Art.Icons.Back).Sounding();

        var pot = page.Child("Pot").Fasten(Anchors.Bottom, 0, 160, 580, 140).Add<BottomCoins>();
        var versus = page.Child("Versus").Centre(460, 400, 0, 40);
        var glow = versus.Child("Glow").Fill();
        glow.Panel(VersusPlates.Glow);
        // An outline lies a little lower than its letters; here the upper one has to lie right behind the gold.
        versus.Child("Depth").Centre(460, 300).Label(VersusPlates.Sign, VersusPlates.VersusOutline, Fit.None);
        versus.Child("Outline").Centre(460, 300, 0, 25).Label(VersusPlates.Sign, VersusPlates.VersusOutline, Fit.None);
        versus.Child("Letters").Centre(460, 300, 0, 12).Label(VersusPlates.Sign, VersusPlates.Versus, Fit.None).Gradient = VersusPlates.VersusGold;

        var opponent = Player(page, "Opponent", new Vector2(120, 480), VersusPlates.OpponentName, new Vector2(-365, -67), 14, isSearched: true);
        var player = Player(page, "Player", new Vector2(-120, -330), VersusPlates.OwnName, new Vector2(385, -68), -12, isSearched: false);
        var box = page.Add(new PvPBox(player, opponent, versus.Add<Group>(), glow.Add<Group>()));
        var view = Root.Add(new FindOpponentView(box, pot, leave, title, hurry, touch));
        return new FindOpponentInstaller(view);
    }

    /// <param name="place">Of the avatar, from the middle of the page.</param>
    /// <param name="cupPlace">Of the cup, from the avatar.</param>
    private static AvatarView Player(Node page, string name, Vector2 place, TextStyle letters, Vector2 cupPlace, float cupAngle, bool isSearched)
    {
        var player = page.Child(name).Centre(AvatarSize, AvatarSize, place.X, place.Y);
        var cup = player.Child("Cup").Centre(200, 225, cupPlace.X, cupPlace.Y);
        cup.Angle = -cupAngle;
        var frame = player.Child("Avatar").Fill().Add<AvatarFrame>();
        Carousel? carousel = null;
        if (isSearched)
        {
            frame.Picture.Node.Active = false;
            carousel = frame.Inside.Child("Carousel").Centre(AvatarSize * 0.79f, AvatarSize * 0.79f).Add<Carousel>();
        }
        var label = player.Child("Name").Fasten(Anchors.Bottom, 0, -64, 640, 80).Label("", letters);
        return player.Add(new AvatarView(frame, label, cup.Add<CupPreviewView>(), carousel));
    }
}
