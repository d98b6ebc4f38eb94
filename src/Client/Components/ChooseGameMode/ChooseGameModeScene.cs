using Components.CreateGame;
using Components.TournamentLobby;

namespace Components.ChooseGameMode;

/// <summary>Everything that can be played, below the player's league. Only the developers' panel leads here.</summary>
[Scene(SceneNames.GameModeSelection)]
public sealed class ChooseGameModeScene : ShownScene
{
    private const float ButtonsTop = 520;
    private const float ButtonHeight = 400;
    private const float Gap = 36;

    private ChooseGameScreen _screen = null!;

    protected override void Build(Node root)
    {
        var canvas = root.Canvas(Layers.Screens);
        var page = canvas.Page;
        // The rules lie over the lobby's bars, and their button stands in the top one.
        var head = root.Canvas(Layers.Bars + 1, "Head");
        _screen = new ChooseGameScreen
        {
            League = page.Child("League").Place(32, 176, 1016, 290).Add<LeagueInfoView>(),
            Singleplayer = Mode(page, "Singleplayer", 0, Ramp.Coral, Captions.Modes.Risk, Art.Table.Risk, Art.Modes.Risk),
            Multiplayer = Mode(page, "Multiplayer", 1, Ramp.Blue, Captions.Modes.Duel, Art.Table.Duel, Art.Modes.Duel),
            Tournament = Mode(page, "Tournament", 2, Ramp.Purple, Captions.Modes.Tournament, Art.Tournaments.Trophies[0], Art.Modes.Tournament),
            Rules = head.Node.Child("Rules").Fill().Add<GameModeRulesView>(),
            InfoButton = head.Page.Child("Info").Place(976, 18, 84, 84).RoundButton(Ramp.Blue, Art.Lobby.Info).Sounding(),
            CloseButton = head.Page.Child("CloseInfo").Place(976, 18, 84, 84).RoundButton(Ramp.Coral, Art.Icons.Close).Sounding(),
        };
        // The lock hangs on the view, so that what opens can still be read.
        var cover = _screen.Tournament.Node.Child("Lock").Fill();
        cover.Panel(Plates.Shade(44));
        _screen.TournamentLock = cover.Lock(cover.Child("Padlock").Place(164, 50, 190, 220), cover.Child("Level").Place(34, 268, 450, 70), CreationPlates.Locked);
        ShownBy(root.Add(new FadeOutActivity(root.Add<Group>(), canvas, head)));
    }

    protected override void Install(Bindings bind)
    {
        base.Install(bind);
        bind.Install(new ChooseGameModeInstaller(_screen));
    }

    /// <summary>A view of the place at the left, and beside it what is played there.</summary>
    private static PushButton Mode(Node page, string name, int place, Ramp ramp, string caption, string picture, string view)
    {
        var button = page.Child(name).Place(32, ButtonsTop + place * (ButtonHeight + Gap), 1016, ButtonHeight).PushButton(ramp, "", 0).Sounding(Sounds.ButtonPlasticClick);
        var window = button.Face.Child("View").Place(34, 32, 450, ButtonHeight - 80);
        window.Panel(CreationPlates.PictureGround);
        var picturePlace = window.Child("Window").Fill();
        picturePlace.Add(new Clip { Radius = 23 });
        picturePlace.Child("Picture").Fill().Add(new Image { Sprite = GameLoop.Current.Pictures[view], Covers = true });
        window.Child("Rim").Fill().Panel(CreationPlates.PictureRim);
        button.Face.Child("Sign").Place(651, 40, 190, 190).Picture(picture);
        button.Face.Child("Name").Place(506, 236, 480, 110).Term(caption, ramp.Text(78));
        return button;
    }
}

public sealed class ChooseGameScreen
{
    public required LeagueInfoView League { get; init; }
    public required PushButton Singleplayer { get; init; }
    public required PushButton Multiplayer { get; init; }
    public required PushButton Tournament { get; init; }
    public required GameModeRulesView Rules { get; init; }
    public required PushButton InfoButton { get; init; }

    /// <summary>In its place while the rules are shown.</summary>
    public required PushButton CloseButton { get; init; }
    public ILockViewComponent TournamentLock { get; set; } = null!;
}

/// <summary>The player in his league: rank, stars, and the time left in the season.</summary>
public sealed class LeagueInfoView : Component
{
    private ILeagueViewConfigsProvider _leagues = null!;
    private Image _ribbon = null!;
    private AvatarWithFrameView _avatar = null!;
    private Label _name = null!;
    private Label _timer = null!;
    private PlayerLeagueProgressView _stars = null!;

    /// <summary>In the last league, which has no stars.</summary>
    private Label _starsReplacer = null!;

    public PushButton RankingButton { get; private set; } = null!;

    [Inject]
    public void Construct(ILeagueViewConfigsProvider leagues) => _leagues = leagues;

    public void SetLeague(int id, bool isLast)
    {
        (_stars.Node.Active, _starsReplacer.Node.Active) = (!isLast, isLast);
        _avatar.SetLeague(id);
        if (_leagues.GetConfig(id) is not { } league)
            return;
        _ribbon.Sprite = CreationPlates.Banner(league.Ramp);
        _name.Style = CreationPlates.LeagueName(league.Ramp);
        _name.Term(league.Term);
    }

    public void SetAvatar(string? address) => _avatar.SetAvatar(address);
    public void SetRank(int rank) => _avatar.SetLeagueRank(rank);
    public void SetActiveStarsCount(int count) => _stars.SetProgress(count);
    public void SetTimeLeft(int seconds) => _timer.Term(Captions.Creation.SeasonEnds, TimeSpan.FromSeconds(seconds).TimerTextFormatter());

    protected override void Joined()
    {
        _ribbon = Node.Panel(CreationPlates.Panel);
        _avatar = Node.Child("Avatar").Fasten(Anchors.Left, 146, 0, 230, 230).Add<AvatarWithFrameView>();
        _name = Text("Name", 28, 84, Ramp.Gold.Text(50));
        _stars = Node.Child("Stars").Place(300, 126, 540, 58).Add<PlayerLeagueProgressView>();
        _starsReplacer = Text("Top", 124, 60, Letters.HeadingOnDark.Sized(40));
        _starsReplacer.Term(Captions.Creation.TopLeague);
        _timer = Text("Season", 206, 52, CreationPlates.Season);
        RankingButton = Node.Child("Ranking").Fasten(Anchors.Right, -84, 0, 104, 104).RoundButton(Ramp.Gold, Art.Icons.Trophy).Sounding();
    }

    private Label Text(string name, float top, float height, TextStyle style)
    {
        var label = Node.Child(name).Place(300, top, 540, height).Label("", style);
        label.Align = Align.Left;
        return label;
    }
}
