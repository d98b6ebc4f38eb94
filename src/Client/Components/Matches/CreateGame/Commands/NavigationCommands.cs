namespace Components.CreateGame;

/// <summary>From the choice of a table, or of a tournament, back to the lobby. What lies above it goes first.</summary>
/// <param name="sceneName">The screen that is left.</param>
public sealed class LeaveGameCreationCommand(IContextManager contexts, SceneTransitionController scenes, string sceneName) : RunnableCommand
{
    private static readonly string[] _layersAbove =
        [SceneNames.Reconnect, SceneNames.RankingPopup, SceneNames.TopRanksPopup, SceneNames.RedesignPopup, SceneNames.Popup_Leaderboard];

    public override ExecutionContext GetAllowedContext() => sceneName switch
    {
        SceneNames.SelectGameScene when contexts.IsActive(ExecutionContext.DuelCreation) => ExecutionContext.DuelCreation,
        SceneNames.SelectGameScene when contexts.IsActive(ExecutionContext.RiskCreation) => ExecutionContext.RiskCreation,
        SceneNames.TournamentGame => ExecutionContext.TournamentCreation,
        _ => ExecutionContext.None,
    };

    public override ExecutionResult Execute()
    {
        if (contexts.IsActive(ExecutionContext.GameSearch) || !scenes.IsActive(sceneName) || _layersAbove.Any(scenes.IsInSight))
            return ExecutionResult.Failure(FailureReason.ContextRestriction);
        scenes.MakeTransition(SceneNames.Lobby_Main, sceneName);
        contexts.EndCreation();
        return ExecutionResult.Success;
    }
}

/// <summary>The server gives no room: the player hears why, and can choose again.</summary>
public sealed class AbortGameCreationCommand(IContextManager contexts, SceneTransitionController scenes, IConnectionTasks connection, Signals signalBus)
    : RunnableCommand<FailedNetworkTaskSignal>
{
    public override ExecutionContext GetAllowedContext() => ExecutionContext.Any;

    protected override ExecutionResult Execute(FailedNetworkTaskSignal failure)
    {
        var isChoosingTable = contexts.IsActive(ExecutionContext.DuelCreation) || contexts.IsActive(ExecutionContext.RiskCreation);
        if (!isChoosingTable && !contexts.IsActive(ExecutionContext.TournamentCreation))
            return ExecutionResult.Failure(FailureReason.ContextRestriction);
        scenes.Deactivate(SceneNames.Reconnect, immediately: false);
        connection.JoinLobby();
        // A quick duel is asked for in the lobby, where no table can be chosen.
        if (isChoosingTable && scenes.IsInSight(SceneNames.Lobby_Main))
            contexts.EndCreation();
        if (isChoosingTable)
            signalBus.Fire(failure.Refusal switch
            {
                NetworkCodes.CustomErrors.NOT_ENOUGH_MONEY => SystemMessageConfigurationSignal.InstantBuyChips,
                NetworkCodes.CustomErrors.LEVEL_TOO_LOW => SystemMessageConfigurationSignal.InsufficientLevel,
                _ when failure.IsCutOff && scenes.IsInSight(SceneNames.FindOpponent) => SystemMessageConfigurationSignal.SearchEnded,
                _ => SystemMessageConfigurationSignal.Warning,
            });
        return ExecutionResult.Success;
    }
}

/// <summary>A risk match begins. A duel goes through the search first.</summary>
public sealed class MoveToGameCommand(SceneTransitionController scenes, IContextManager contexts) : RunnableCommand
{
    private bool _isOnWay;

    public override ExecutionContext GetAllowedContext() => ExecutionContext.RiskCreation;

    public override ExecutionResult Execute()
    {
        contexts.DeactivateContext(ExecutionContext.RiskCreation);
        _isOnWay = scenes.IsInSight(SceneNames.SelectGameScene);
        // From the result of another match somebody else leads back to the table.
        if (!_isOnWay)
        {
            scenes.Deactivate(SceneNames.Reconnect, immediately: false);
            return ExecutionResult.Success;
        }
        scenes.Deactivate(SceneNames.Lobby_Bars, immediately: false);
        scenes.MakeTransition(SceneNames.Game, SceneNames.SelectGameScene);
        return ExecutionResult.Success;
    }

    /// <summary>The table is there. Whoever was told that it is being set sees nothing else before it.</summary>
    public void Arrive()
    {
        if (!_isOnWay)
            return;
        _isOnWay = false;
        scenes.Deactivate(SceneNames.Reconnect, immediately: false);
        scenes.Deactivate(SceneNames.Lobby_Background, immediately: false);
    }
}

/// <summary>Opens a popup about the leagues, once they are open to the player.</summary>
public sealed class ShowRankingRelatedCommand(IPlayerGlobalData player, IFeatureLockLevels features, SceneTransitionController scenes)
{
    public void Execute(string sceneName)
    {
        if (player.Level >= features.GetFeature(FeatureType.Leagues).UnlockLevel)
            scenes.LoadAndActivate(sceneName);
    }
}
