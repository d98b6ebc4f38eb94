using Components.Profile;

namespace Components.FindOpponent;

/// <summary>Out of the room and back to the tables, unless the player is ready already. A match to which he was coming back goes on without him.</summary>
public sealed class LeaveSearchCommand(
    IConnectionTasks connection,
    SceneTransitionController scenes,
    ISearchModel searchModel,
    ApplicationState applicationState,
    IContextManager contexts,
    string currentScene) : RunnableCommand
{
    public override ExecutionContext GetAllowedContext() => ExecutionContext.GameSearch;

    public override ExecutionResult Execute()
    {
        // When the match is over its result is on the way, and leads on.
        if (!searchModel.CanLeave || contexts.IsActive(ExecutionContext.PostGame))
            return ExecutionResult.Failure(FailureReason.Unspecified);
        applicationState.IsGameRunning = false;
        connection.JoinLobby();
        scenes.MakeTransition(
            scenes.Exists(SceneNames.SelectGameScene) ? SceneNames.SelectGameScene : SceneNames.Lobby_Main, currentScene);
        return ExecutionResult.Success;
    }
}

/// <summary>To the table.</summary>
public sealed class MoveToGameCommand(SceneTransitionController scenes, IContextManager contexts) : RunnableCommand
{
    public override ExecutionContext GetAllowedContext() => ExecutionContext.GameSearch;

    public override ExecutionResult Execute()
    {
        scenes.Deactivate(SceneNames.Lobby_Background, false);
        scenes.MakeTransition(SceneNames.Game, SceneNames.FindOpponent);
        contexts.EndCreation();
        return ExecutionResult.Success;
    }
}

/// <summary>A match that begins counts as played from now on. One to which he comes back was counted then, or the server tells of it at the end.</summary>
public sealed class CountGameCommand(IPlayerStatisticsData stats) : RunnableCommand
{
    public override ExecutionContext GetAllowedContext() => ExecutionContext.GameSearch;

    public override ExecutionResult Execute()
    {
        if (stats.CountDuels() is { } count)
            stats.DuelStats.First(item => item.Name == StatisticNames.TotalGames).Value = $"{count + 1}";
        else
            Debug.LogExceptionForReport("Client side games count incrementation failed. ");
        return ExecutionResult.Success;
    }
}
