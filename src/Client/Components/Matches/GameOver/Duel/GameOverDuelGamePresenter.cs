using GameLogic;

namespace Components.GameOver;

/// <summary>
/// Shows how a duel has ended: players, scores, stars, then the rewards, then the ways on. Afterwards the two tell each
/// other in bubbles whether they play again.
/// </summary>
public sealed class GameOverDuelGamePresenter(
    GameResults gameResults,
    LeagueResults leagueResults,
    IntermediatePlayersInfo playersInfo,
    DuelResultView view,
    IPlayerGlobalData player,
    IGameRoomData room,
    IFeatureLockLevels features,
    IAvatarLoader avatarLoader,
    SceneTransitionController scenes,
    IConnectionTasks connection,
    Input input,
    Signals signals) : ResultPresenter(view.Buttons, view.Touch, input, signals)
{
    private const int StarsInLeague = GameOverRankAnimationsView.StarsInLeague;

    private readonly MultiPlayerTopBox _multiplayerEndGameBox = view.TopBox;
    private readonly GameOverRewardsContentView _endGamePrizeBox = view.Rewards;

    public override bool IsAnimating => gameResults.IsAnimating;

    public override void Reset()
    {
        _multiplayerEndGameBox.ResetPlayers();
        _endGamePrizeBox.ResetField();
        view.Widgets.DestroyCurrentWidget();
        base.Reset();
        gameResults.DidCallForRematch = false;
    }

    public static bool InteractableRematch(bool opponentConnected, bool localIsReady, bool didCallRematch) =>
        !localIsReady && (opponentConnected || !didCallRematch);

    public static bool LocalBubbleShown(bool localIsReady, bool opponentConnected, bool didCallForRematch) =>
        localIsReady || didCallForRematch && !opponentConnected;

    public static bool OpponentBubbleShown(bool opponentConnected, bool localConnected, bool opponentIsReady, bool localIsReady, bool didCallRematch) =>
        localConnected && localIsReady && (!opponentConnected || opponentIsReady)
        || localConnected && !localIsReady && opponentConnected && opponentIsReady
        || didCallRematch && !opponentConnected;

    public static string LocalBubbleText(bool isConnected, bool isReady, bool didCallRematch, bool opponentConnected) =>
        !isConnected ? ScriptLocalization.rematch_decline
        : isReady || didCallRematch && !opponentConnected ? ScriptLocalization.rematch_accept
        : "";

    public static string OpponentBubbleText(bool isConnected, bool isReady) =>
        !isConnected ? ScriptLocalization.rematch_decline
        : isReady ? ScriptLocalization.rematch_accept
        : "";

    protected override void Bind()
    {
        BindResults();
        BindPlayers();
        BindRematchElements();
        Buttons.ContinueButton.Clicked += Signals.Fire<BackSignal>;
        Buttons.RematchButton.Clicked += Signals.Fire<RematchSignal>;
        _multiplayerEndGameBox.AddFriendButton.Clicked += Signals.Fire<AddFriendPopupSignal>;
    }

    protected override void HurryUp()
    {
        base.HurryUp();
        _endGamePrizeBox.HurryUp();
        _multiplayerEndGameBox.HurryUp();
    }

    private void BindResults()
    {
        var box = _multiplayerEndGameBox;
        disposables.Add(gameResults.MyScoreReactive.Subscribe(box.SetMyScore));
        disposables.Add(gameResults.OpponentScoreReactive.Subscribe(box.SetOpponentScore));
        disposables.Add(gameResults.HasOpponentLeftReactive.Subscribe(box.SetOpponentLeft));
        disposables.Add(gameResults.DidWinReactive.Subscribe(box.SetDidWin));
        disposables.Add(gameResults.Rewards.Cleared.Subscribe(_ => _endGamePrizeBox.ResetField()));
        disposables.Add(gameResults.Rewards.Added.Subscribe(added => _endGamePrizeBox.InitializeReward(added.Item)));
        disposables.Add(gameResults.IsAnimatingReactive.Where(isAnimating => isAnimating).Subscribe(_ => StartAnimation()));

        disposables.Add(leagueResults.StarsInitial.Subscribe(stars => box.SetStarsInitial(stars, StarsInLeague)));
        disposables.Add(leagueResults.StarsFinal.Subscribe(stars => box.SetStarsFinal(stars, StarsInLeague)));
        disposables.Add(leagueResults.CurrentLeague.Subscribe(box.SetCurrentLeague));
        disposables.Add(leagueResults.NextLeague.Subscribe(box.SetNextLeague));
        disposables.Add(leagueResults.StarsChangeType.Subscribe(box.SetRankChangeType));
        disposables.Add(leagueResults.StarsChange.Subscribe(box.SetStarsChange));
    }

    private void BindPlayers()
    {
        var (local, opponent) = (playersInfo.LocalReactive, playersInfo.OpponentReactive);
        Follow(local, _multiplayerEndGameBox.P1Avatar, avatarLoader);
        Follow(opponent, _multiplayerEndGameBox.P2Avatar, avatarLoader);
        var canAddFriends = scenes.Exists(SceneNames.AddFriendPopup);
        disposables.Add(opponent.IsFriend.Changes.CombineLatest(opponent.PlayerId.Changes, (isFriend, id) => !isFriend && id > 0)
            .Subscribe(canAsk => _multiplayerEndGameBox.AddFriendButton.Node.Active = canAddFriends && canAsk));
        disposables.Add(opponent.LeagueId.Subscribe(_multiplayerEndGameBox.SetOpponentsLeague));
        disposables.Add(opponent.Rank.Subscribe(_multiplayerEndGameBox.SetOpponentsRank));
    }

    private void BindRematchElements()
    {
        var (local, opponent) = (playersInfo.LocalReactive, playersInfo.OpponentReactive);
        foreach (var change in new[] { local.IsInRoom, local.IsReady, opponent.IsInRoom, opponent.IsReady, gameResults.DidCallForRematchReactive })
            disposables.Add(change.Subscribe(_ => ShowRematch()));
    }

    private void ShowRematch()
    {
        var (local, opponent) = (playersInfo.Local, playersInfo.Opponent);
        // He is on his way back after a lost connection, and nobody has said anything new.
        if (!local.IsInRoom && connection.IsRoomWanted)
            return;
        var called = gameResults.DidCallForRematch;
        Buttons.RematchButton.Interactable = InteractableRematch(opponent.IsInRoom, local.IsReady, called);
        view.OpponentBubble.SetText(OpponentBubbleText(opponent.IsInRoom, opponent.IsReady));
        view.OpponentBubble.ChangeVisibility(OpponentBubbleShown(opponent.IsInRoom, local.IsInRoom, opponent.IsReady, local.IsReady, called));
        view.LocalBubble.SetText(LocalBubbleText(local.IsInRoom, local.IsReady, called, opponent.IsInRoom));
        view.LocalBubble.ChangeVisibility(LocalBubbleShown(local.IsReady, opponent.IsInRoom, called));
    }

    private void StartAnimation()
    {
        // Without a stake no stars are won or lost.
        var hasLeagues = room.Bet > 0 && player.Level >= features.GetFeature(FeatureType.Leagues).UnlockLevel;
        _multiplayerEndGameBox.SetHasLeagues(hasLeagues);
        view.Widgets.Node.Place(190, hasLeagues ? 1020 : 900, 700, 100);
        _multiplayerEndGameBox.ShowPlayers(() =>
        {
            Signals.Fire<ShowWidgetsSignal>();
            _endGamePrizeBox.GetShowRewardsSequence(() =>
            {
                Buttons.Show();
                Signals.Fire<RewardsShownSignal>();
            });
        });
    }
}
