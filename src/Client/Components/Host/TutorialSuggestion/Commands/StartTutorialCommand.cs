using Components.Analytics;

namespace Components.TutorialSuggestion;

/// <summary>Leads from the offer, or from one of the lobby's screens, to the table of the first lesson. No server is needed there.</summary>
public sealed class StartTutorialCommand(
    IContextManager contexts, IConnectionTasks connection, SceneTransitionController scenes, IAnalyticEvents analytics, Clock clock) : RunnableAsyncCommand
{
    private static readonly ExecutionContext[] _allowed =
    [
        ExecutionContext.TutorialSuggestion, ExecutionContext.Lobby, ExecutionContext.Shop, ExecutionContext.Collection,
        ExecutionContext.EventsHub, ExecutionContext.Profile, ExecutionContext.Friends,
    ];

    public override ExecutionContext GetAllowedContext() => ExecutionContext.Any;

    public override async Task<ExecutionResult> Execute()
    {
        if (!_allowed.Any(contexts.IsActive))
            return ExecutionResult.Failure(FailureReason.ContextRestriction);
        connection.Disconnect();
        scenes.SetActiveScenes(SceneNames.Game_Tutorial, SceneNames.Lobby_Background);
        scenes.LoadAndActivate(SceneNames.Reconnect);
        await clock.Until(() => scenes.IsActive(SceneNames.Game_Tutorial));
        scenes.Deactivate(SceneNames.Reconnect, immediately: false);
        analytics.TutorialStageStarted(AnalyticsConsts.TutorialEntryBegin);
        return ExecutionResult.Success;
    }
}
