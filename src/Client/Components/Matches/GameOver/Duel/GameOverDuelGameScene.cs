namespace Components.GameOver;

/// <summary>How a duel has ended: who has won, what it has brought, and whether the two play again.</summary>
[Scene(SceneNames.GameOver_DuelGame)]
public sealed class GameOverDuelGameScene : ScreenScene
{
    private const float AvatarSize = 360;
    private const float VersusSize = 130;

    protected override Installer Build(Node page, Canvas canvas)
    {
        var backdrop = canvas.ResultBackdrop(-100);
        var touch = canvas.ResultTouch();
        var content = canvas.ResultPage();

        var versus = content.Child("Versus").Fasten(Anchors.Top, 0, -385, 300, 200);
        var sign = versus.Child("Sign").Fill();
        sign.Child("Outline").Fill().Label(VersusPlates.Sign, VersusPlates.VersusOutline.Sized(VersusSize), Fit.None);
        sign.Child("Letters").Fill().Label(VersusPlates.Sign, VersusPlates.Versus.Sized(VersusSize), Fit.None).Gradient = VersusPlates.VersusGold;
        var (opponentPlace, opponent) = Player(content, "Opponent", new Vector2(700, 0));
        var (playerPlace, player) = Player(content, "Player", new Vector2(-700, 0));
        var addFriend = opponentPlace.Child("AddFriend").Fasten(Anchors.TopRight, -30, -30, 100, 100).RoundButton(Ramp.Green, Art.Icons.Plus).Sounding();

        var equalScore = content.Child("EqualScore").Place(40, 602, 1000, 60).Label("", ResultPlates.FinalScore.Sized(44));
        var banner = content.Child("Banner").Place(130, 694, 820, 142).Add<MultiplayerBannerView>();
        var league = content.Child("League").Place(90, 884, 900, 132).Add<LeaguePanelView>();
        var widgets = content.Child("Widgets").Place(190, 1020, 700, 100).Add<WidgetRoot>();
        var rewards = content.ResultRewards(1180);
        var buttons = canvas.ResultButtons();

        var ranks = content.Add(new GameOverRankAnimationsView
        {
            Players = (playerPlace, opponentPlace, versus.Add<Group>()),
            PositionsInitial = (new Vector2(-270, -400), new Vector2(270, -400)),
            PositionsFinal = (new Vector2(-225, -345), new Vector2(265, -385)),
            OpponentScaleFinal = 0.75f,
            StarsContent = league.StarsContent,
            StarsImages = league.StarsImages,
            FinalStarsPosition = content.Child("StarsFlyHere").Fasten(Anchors.Top, -225, -345, 0, 0),
            StarsCountLabel = player.Frame,
        });
        var view = new DuelResultView
        {
            TopBox = content.Add(new MultiPlayerTopBox(player, opponent)
            {
                MultiplayerBanner = banner,
                GameOverRankAnimation = ranks,
                LeaguePanel = league,
                Backdrop = backdrop,
                VsImg = sign.Add<Group>(),
                AddFriendButton = addFriend,
                FinalScores = (Score(player), Score(opponent), equalScore),
            }),
            Rewards = rewards,
            Buttons = buttons,
            LocalBubble = content.Child("PlayersBubble").Place(375, 50, 290, 104).Add(new GameOverTextBubble(beak: 0.15f)),
            OpponentBubble = content.Child("OpponentsBubble").Place(685, 84, 350, 104).Add(new GameOverTextBubble(beak: 0.4f)),
            Widgets = widgets,
            Touch = touch,
        };
        return new GameOverDuelGameInstaller(view);
    }

    private static (Node Place, GameOverAvatar Player) Player(Node content, string name, Vector2 hidden)
    {
        var place = content.Child(name).Fasten(Anchors.Top, 0, -400, AvatarSize, AvatarSize);
        return (place, place.Child("Avatar").Fill().Add(new GameOverAvatar { PositionHide = hidden }));
    }

    private static Label Score(GameOverAvatar player) =>
        player.Node.Child("Score").Fasten(Anchors.Bottom, 0, -106, 640, 66).Label("", ResultPlates.FinalScore);
}
