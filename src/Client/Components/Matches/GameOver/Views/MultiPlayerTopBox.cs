namespace Components.GameOver;

/// <summary>Both players of a duel, what they scored, who has won, and what that does to the local player's league.</summary>
public sealed class MultiPlayerTopBox : Component
{
    private const float VersusFade = 0.3f;

    // Seconds from the moment at which the sign between the players is there.
    private const float ShowAvatarsStart = 0;
    private const float ShowPointsStart = 0.4f;
    private const float ShowAvatarsMoveStart = 1.5f;
    private const float ShowOutcomeStart = 1.5f;
    private const float RankStart = 2;

    private const float RankFade = 0.2f;

    private readonly Group _rank;
    private ISoundPlayer _soundPlayer = null!;
    private ILeagueViewConfigsProvider _leagues = null!;
    private Tween? _show;
    private Tween? _rankFade;
    private float _changeRankInterval;
    private StarsChangeType _rankChangeType;
    private int _starsChange;
    private bool _hasLeagues = true;
    private bool _player1Won;
    private bool _hasOpponentLeft;
    private int _myScore;
    private int _opponentScore;

    /// <param name="player">The local one, on the left.</param>
    public MultiPlayerTopBox(GameOverAvatar player, GameOverAvatar opponent)
    {
        (P1Avatar, P2Avatar) = (player, opponent);
        _rank = player.Frame.Plate.Add<Group>();
        FrameAnimator = player.Frame.Node.Add(new RankChangeAnimator(player.Frame));
        OpponentsLeagueComponent = opponent.Frame.Node.Add(new GameOverLeagueView(opponent.Frame));
    }

    public GameOverAvatar P1Avatar { get; }
    public GameOverAvatar P2Avatar { get; }
    public RankChangeAnimator FrameAnimator { get; }
    public GameOverLeagueView OpponentsLeagueComponent { get; }
    public required MultiplayerBannerView MultiplayerBanner { get; init; }
    public required GameOverRankAnimationsView GameOverRankAnimation { get; init; }
    public required LeaguePanelView LeaguePanel { get; init; }
    public required ResultBackdrop Backdrop { get; init; }
    public required Group VsImg { get; init; }
    public required PushButton AddFriendButton { get; init; }

    /// <summary>The scores once more, below the names: they stay when the ribbon names the winner. Equal ones are one line that tells why somebody has won.</summary>
    public required (Label Own, Label Opponents, Label Equal) FinalScores { get; init; }

    [Inject]
    public void Construct(ISoundPlayer soundPlayer, ILeagueViewConfigsProvider leagues) => (_soundPlayer, _leagues) = (soundPlayer, leagues);

    public void SetMyScore(int score)
    {
        MultiplayerBanner.SetMyScore(score);
        _myScore = score;
        ShowFinalScores();
    }

    public void SetOpponentScore(int score)
    {
        MultiplayerBanner.SetOpponentScore(score);
        _opponentScore = score;
        ShowFinalScores();
    }

    /// <summary>Scores say nothing then; why it is over does.</summary>
    public void SetOpponentLeft(bool hasLeft)
    {
        MultiplayerBanner.SetOpponentLeft(hasLeft);
        _hasOpponentLeft = hasLeft;
        ShowFinalScores();
    }

    public void SetDidWin(bool? didWin)
    {
        MultiplayerBanner.SetDidWin(didWin);
        _player1Won = didWin ?? _player1Won;
    }

    public void SetStarsInitial(int count, int total) => GameOverRankAnimation.SetStarsInitial(count, total);
    public void SetStarsFinal(int count, int total) => GameOverRankAnimation.SetStarsFinal(count, total);

    public void SetCurrentLeague(int leagueId)
    {
        if (_leagues.GetConfig(leagueId) is not { } league)
            return;
        FrameAnimator.SetCurrentFrame(league.Frame);
        LeaguePanel.CurrentLeague = league;
    }

    public void SetNextLeague(int leagueId)
    {
        if (_leagues.GetConfig(leagueId) is not { } league)
            return;
        FrameAnimator.SetNextFrame(league.Frame);
        LeaguePanel.NextLeague = league;
    }

    /// <param name="stars">Won or lost, in whatever league.</param>
    public void SetStarsChange(int stars) => _starsChange = stars;

    public void SetRankChangeType(StarsChangeType type)
    {
        _rankChangeType = type;
        ShowRank();
    }

    /// <summary>To whom the leagues aren't open yet, nothing of them is shown.</summary>
    public void SetHasLeagues(bool hasLeagues)
    {
        LeaguePanel.Node.Active = _hasLeagues = hasLeagues;
        ShowRank();
    }

    public void SetOpponentsLeague(int leagueId) => OpponentsLeagueComponent.SetLeague(leagueId);
    public void SetOpponentsRank(int rank) => OpponentsLeagueComponent.SetRank(rank);

    public void ResetPlayers()
    {
        _show?.Stop();
        _rankFade?.Stop();
        GameOverRankAnimation.ResetStarsAnimation();
        GameOverRankAnimation.ResetFrameAnimation();
        GameOverRankAnimation.ResetRankText();
        P1Avatar.ResetAvatar();
        P2Avatar.ResetAvatar();
        MultiplayerBanner.ResetPanel();
        LeaguePanel.ResetPanel();
        Backdrop.ResetBackdrop();
        (VsImg.Alpha, FinalScores.Own.Alpha, FinalScores.Opponents.Alpha, FinalScores.Equal.Alpha) = (0, 0, 0, 0);
        FrameAnimator.ResetFrames();
        ShowRank();
    }

    /// <param name="onComplete">When the league has changed; at once when it stays, while the stars still move.</param>
    public void ShowPlayers(Action onComplete)
    {
        _changeRankInterval = GameOverRankAnimation.SetupAnimation();
        Backdrop.Glow(VersusFade * 1.2f);
        _show = VsImg.FadeTo(1, VersusFade).Ended(() => _show = ShowAvatarsAndScoresTween(onComplete));
    }

    /// <summary>Ends what is being shown now; the next part begins at once.</summary>
    public void HurryUp()
    {
        if (_show is { IsOver: false } show)
        {
            show.Stop(StopAt.EndWithSteps);
            return;
        }
        GameOverRankAnimation.HurryUp();
        FrameAnimator.HurryUp();
    }

    protected override void Joined() => GameOverRankAnimation.StarsFlown += LeaguePanel.ShowNextBadge;

    private Tween ShowAvatarsAndScoresTween(Action onComplete) => new Timeline()
        .At(ShowAvatarsStart, P1Avatar.GetShowTween())
        .At(ShowAvatarsStart, P2Avatar.GetShowTween())
        .At(ShowAvatarsStart, MultiplayerBanner.ShowPanel())
        .At(ShowPointsStart, MultiplayerBanner.ShowPoints())
        .Call(ShowAvatarsMoveStart, Move)
        .At(ShowOutcomeStart, MultiplayerBanner.HidePointsAndShowOutcome())
        .At(ShowOutcomeStart, FinalScores.Own.FadeTo(1, 0.3))
        .At(ShowOutcomeStart, FinalScores.Opponents.FadeTo(1, 0.3))
        .At(ShowOutcomeStart, FinalScores.Equal.FadeTo(1, 0.3))
        .Call(RankStart, () => ChangeRankAnimation(onComplete))
        .On(Node);

    private void ShowFinalScores()
    {
        var (own, opponents, equal) = FinalScores;
        var areEqual = !_hasOpponentLeft && _myScore == _opponentScore;
        (own.Node.Active, opponents.Node.Active, equal.Node.Active) = (!areEqual && !_hasOpponentLeft, !areEqual, areEqual);
        own.Number(_myScore);
        equal.Term(Captions.Over.Equal, _myScore);
        if (_hasOpponentLeft)
            opponents.Term(Captions.Over.HasLeft);
        else
            opponents.Number(_opponentScore);
    }

    private void Move()
    {
        if (_player1Won)
            _soundPlayer.Play(Sounds.Win);
        GameOverRankAnimation.AnimateMovement();
        Backdrop.Tell(_player1Won);
        (_player1Won ? P1Avatar : P2Avatar).ShowCrown(true);
    }

    private void ChangeRankAnimation(Action onComplete)
    {
        LeaguePanel.Show(_rankChangeType, _starsChange, GameOverRankAnimation.HasStarsFinally);
        GameOverRankAnimation.PlayAnimation();
        if (GameOverRankAnimation.ChangeType is not (StarsChangeType.LevelUp or StarsChangeType.LevelDown or StarsChangeType.Legend))
        {
            onComplete();
            return;
        }
        AnimateLeagueRankText(false);
        FrameAnimator.PlayTransitionAnimation(_changeRankInterval, () =>
        {
            AnimateLeagueRankText(_rankChangeType != StarsChangeType.Legend);
            LeaguePanel.GreetNextLeague();
            onComplete();
        });
    }

    private void ShowRank()
    {
        GameOverRankAnimation.ChangeType = _hasLeagues ? _rankChangeType : StarsChangeType.StarsEmpty;
        _rank.Alpha = GameOverRankAnimation.ChangeType == StarsChangeType.StarsEmpty ? 0 : 1;
    }

    private void AnimateLeagueRankText(bool show)
    {
        _rankFade?.Stop();
        _rankFade = _rank.FadeTo(show ? 1 : 0, RankFade);
    }
}
