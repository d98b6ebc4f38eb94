namespace Components.CreateGame;

/// <summary>The player's league with its stars, the next one, and the time left in the season.</summary>
public sealed class PlayerLeagueBannerView : Component
{
    private ILeagueViewConfigsProvider _leagues = null!;
    private Image _background = null!;
    private Image _leagueIcon = null!;
    private Image _leagueIconNext = null!;
    private Label _leagueLabel = null!;
    private Label _endsInLabel = null!;
    private Label _maxLeagueLabel = null!;
    private PlayerLeagueProgressView _progress = null!;

    /// <summary>All leagues, and the best players.</summary>
    public PushButton RankingInfoButton { get; private set; } = null!;
    public PushButton TopRanksButton { get; private set; } = null!;

    public ILockViewComponent Lock { get; private set; } = null!;

    [Inject]
    public void Construct(ILeagueViewConfigsProvider leagues) => _leagues = leagues;

    public void SetCurrentLeague(int leagueId, bool isLast)
    {
        _progress.Node.Active = !isLast;
        _maxLeagueLabel.Node.Active = isLast;
        _leagueIconNext.Sprite = _leagues.GetConfig(leagueId + 1)?.LeagueIcon;
        if (_leagues.GetConfig(leagueId) is not { } league)
            return;
        _background.Sprite = CreationPlates.Banner(league.Ramp);
        _leagueIcon.Sprite = league.LeagueIcon;
        _leagueLabel.Style = CreationPlates.LeagueName(league.Ramp);
        _leagueLabel.Term(league.Term);
    }

    public void SetTimeLeft(int seconds) => _endsInLabel.Term(Captions.Creation.SeasonEnds, TimeSpan.FromSeconds(seconds).TimerTextFormatter());

    public void SetProgress(int stars) => _progress.SetProgress(stars);

    protected override void Joined()
    {
        // Closed, it isn't there at all: it would shine through the cover whenever the screen fades.
        var content = Node.Child("Content").Fill();
        _background = content.Panel(CreationPlates.Panel);
        _leagueIcon = content.Child("League").Place(16, -6, 214, 214).Picture((Sprite?)null);
        _leagueLabel = Text(content, "Name", 10, 70, Ramp.Gold.Text(50));
        _progress = content.Child("Progress").Place(258, 84, 500, 54).Add<PlayerLeagueProgressView>();
        _maxLeagueLabel = Text(content, "Top", 84, 54, Letters.HeadingOnDark.Sized(38));
        _maxLeagueLabel.Term(Captions.Creation.TopLeague);
        content.Child("Timer").Place(254, 146, 48, 48).Picture(Art.Icons.Timer);
        _endsInLabel = Text(content, "Season", 148, 44, CreationPlates.Season, 54);
        _leagueIconNext = content.Child("NextLeague").Place(774, 50, 118, 118).Picture((Sprite?)null);
        _leagueIconNext.Alpha = 0.85f;

        var scenes = GameLoop.Current.Scenes.Known;
        RankingInfoButton = content.Child("Leagues").Place(916, 22, 80, 80).RoundButton(Ramp.Blue, Art.Lobby.Info).Sounding();
        RankingInfoButton.Node.Active = scenes.Contains(SceneNames.RankingPopup);
        TopRanksButton = content.Child("BestPlayers").Place(916, 116, 80, 80).RoundButton(Ramp.Gold, Art.Icons.Trophy).Sounding();
        TopRanksButton.Node.Active = scenes.Contains(SceneNames.TopRanksPopup);

        var cover = Node.Child("Lock").Fill();
        cover.Panel(CreationPlates.Cover);
        Lock = cover.Lock(
            cover.Child("Padlock").Place(20, -14, 240, 240), cover.Child("Level").Place(250, 30, 720, 156), Letters.HeadingOnDark.Sized(46), Captions.Creation.LeaguesLocked,
            active: content.Add<Group>());
    }

    private static Label Text(Node content, string name, float top, float height, TextStyle style, float inset = 0)
    {
        var label = content.Child(name).Place(258 + inset, top, 500 - inset, height).Label("", style);
        label.Align = Align.Left;
        return label;
    }
}

/// <summary>The stars within a league, on a bar with a star at its beginning.</summary>
public sealed class PlayerLeagueProgressView : Component
{
    private const int SectionsCount = 10;

    private Bar _bar = null!;

    public void SetProgress(int stars)
    {
        _bar.Label.Text = $"{stars}/{SectionsCount}";
        _bar.Progress = (float)stars / SectionsCount;
    }

    protected override void Joined()
    {
        _bar = Node.Add(new Bar(Ramp.Gold));
        Node.Child("Star").Fasten(Anchors.Left, 8, 0, 72, 72).Picture(Art.Icons.LeagueStar);
    }
}
