using Protocol.Lobby;

namespace Components.Events.Combomania;

/// <summary>
/// Combomania's screen from its opening until the player leaves it or goes to play. It begins with what he saw last time,
/// and then lets the points of his matches come in.
/// </summary>
public sealed class CombomaniaMainSequence(
    CombomaniaMainSceneView view,
    SceneSkinLoader<CombomaniaLoadedSceneView> skins,
    CombomaniaLeaderboardFlow leaderboard,
    CombomaniaMainActionSource actions,
    EventInfo<IEventCombomaniaInfoSequence> info,
    ServerTalk server,
    Prefs prefs,
    ISoundPlayer sounds) : EventScreenSequence<CombomaniaMainAction>, IEventCombomaniaMainSequence
{
    private const double LoadPatience = 15;
    private const double ClaimPatience = 4;

    private CombomaniaState _state = null!;
    private CombomaniaLoadedSceneView? _skin;
    private Tween? _news;
    private bool _isReady;
    private bool _secondStageVisited;
    private CancellationToken _life;

    /// <summary>While it is made ready, another run may take the place of one whose prize has been taken.</summary>
    protected override bool EndsWithRun => _isReady;

    protected override async Task<bool> Prepare(CancellationToken token)
    {
        _life = token;
        if (await server.Ask<AskForCombomania, CombomaniaState>(new AskForCombomania(), token, LoadPatience) is not { Levels.Count: > 0 } state)
            return false;
        _state = state;
        _skin = await skins.LoadScene($"combomania/{Event.AssetName}", LoadPatience, token);
        _isReady = true;
        if (_skin != null)
            Setup(_skin);
        return true;
    }

    protected override async Task Opened(CancellationToken token)
    {
        _life = token;
        if (_skin == null || _skin.Tabs.Selected.Value == CombomaniaTab.Leaderboard)
            return;
        await info.ShowOnce(token);
        // He needn't wait for its end: whatever he does brings it about.
        _news = _skin.SyncProgressAndRewards(_state);
    }

    protected override async Task<EventStep> Handle(CombomaniaMainAction action, CancellationToken token)
    {
        _news?.Stop(StopAt.EndWithSteps);
        switch (action.What)
        {
            case CombomaniaMainAction.Kind.Play:
                return EventStep.Play;
            case CombomaniaMainAction.Kind.Info:
                await info.Show(token);
                return EventStep.Stay;
            case CombomaniaMainAction.Kind.Claim:
                await Claim(action.Level, token);
                return EventStep.Stay;
            case CombomaniaMainAction.Kind.Refresh:
                await Refresh(token);
                return EventStep.Stay;
            default:
                return EventStep.Leave;
        }
    }

    private void Setup(CombomaniaLoadedSceneView skin)
    {
        foreach (var sky in view.Sky)
            (sky.Sprite, sky.Shown) = (skin.Sky, skin.Sky != null);
        var cache = CombomaniaCache.Read(prefs.Text(PersistentStorageKeys.Event_Combomania_Cache));
        if (!cache.LeadsTo(Event.UniqueId.Value, _state))
            cache = CombomaniaCache.Nothing;
        _secondStageVisited = cache.SecondStageVisited;

        skin.SetupUniqueDice(_state.UniqueItem);
        // What has been taken is no news, wherever that was.
        skin.Rewards.SetRewards(_state.Levels, level => _state.Levels[level].IsClaimed ? CombomaniaRewardState.Claimed : cache.StateOf(level));
        skin.Progress.SetProgress(cache.Progress, cache.Level);
        ShowSecondStage();
        skin.PlayButton.Clicked += () => actions.TrySetResult(new CombomaniaMainAction(CombomaniaMainAction.Kind.Play));
        skin.Rewards.OnRewardClick += level => actions.TrySetResult(new CombomaniaMainAction(CombomaniaMainAction.Kind.Claim, level));
        if (_state.IsLeaderboardOpen && _state.Levels.All(level => level.IsClaimed))
            skin.SetActiveTab(CombomaniaTab.Leaderboard);
        skin.Tabs.Selected.Subscribe(OpenTab);
        skin.Tabs.Selected.Changes.Skip(1).Subscribe(_ => sounds.Play(Sounds.ButtonClick));
        Remember();
    }

    private void OpenTab(int tab)
    {
        if (tab == CombomaniaTab.Leaderboard)
        {
            if (_state.IsLeaderboardOpen && !_secondStageVisited)
            {
                _secondStageVisited = true;
                Remember();
            }
            leaderboard.Show(_skin!, _state, _life);
        }
        ShowFlag(tab);
    }

    private void ShowFlag(int tab) => _skin!.SetLeaderboardRewardsNotificationActive(
        tab == CombomaniaTab.Leaderboard ? LeaderboardNotificationType.Disabled
        : leaderboard.IsPrizeWaiting(_state) ? LeaderboardNotificationType.CollectRewards
        : _state.IsLeaderboardOpen && !_secondStageVisited ? LeaderboardNotificationType.StageOpened
        : LeaderboardNotificationType.Disabled);

    private void ShowSecondStage()
    {
        _skin!.Leaderboard.SetLevels(_state.Levels.Index().Count(level => _state.IsReached(level.Index)), _state.Levels.Count);
        _skin.SetSecondStageStatus(_state.SecondStage, leaderboard.IsPrizeTaken);
    }

    /// <summary>An answer that doesn't come closes the screen: nobody knows then what has been given.</summary>
    private async Task Claim(int level, CancellationToken token)
    {
        if (_state.Levels[level].IsClaimed || !_state.IsReached(level))
            return;
        _skin!.Rewards.SetRequestingAtIndex(level, true);
        _skin.CanSwitch = false;
        var answer = await server.Ask<ClaimCombomaniaLevel, CombomaniaLevelClaimed>(new ClaimCombomaniaLevel(level), token, ClaimPatience)
            ?? throw new OperationCanceledException("The server doesn't say whether the reward is claimed.");
        _skin.CanSwitch = true;
        _skin.Rewards.SetRequestingAtIndex(level, false);
        if (!answer.IsGranted)
            return;
        _state = _state with { Levels = [.. _state.Levels.Select((one, index) => index == level ? one with { IsClaimed = true } : one)] };
        Remember();
        sounds.Play(Sounds.RewardCollect);
        _skin.Rewards.UpdateRewardByIndex(level, CombomaniaRewardState.Claimed);
    }

    /// <summary>Whoever is at the leaderboard when the run ends sees the places being counted, and then his own.</summary>
    private async Task Refresh(CancellationToken token)
    {
        if (_skin == null || await server.Ask<AskForCombomania, CombomaniaState>(new AskForCombomania(), token) is not { Levels.Count: > 0 } state)
            return;
        _state = state;
        _skin.SyncProgressAndRewards(state).Stop(StopAt.EndWithSteps);
        leaderboard.Forget();
        ShowSecondStage();
        OpenTab(_skin.Tabs.Selected.Value);
    }

    private void Remember()
    {
        prefs.Set(PersistentStorageKeys.Event_Combomania_Cache, CombomaniaCache.Of(Event.UniqueId.Value, _state, _secondStageVisited).ToString());
        prefs.Save();
    }
}
