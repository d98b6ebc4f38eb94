using Components.Analytics;

namespace Components.TutorialSuggestion;

/// <summary>The host doesn't ask again; the lobby's settings lead to the lesson.</summary>
public sealed class SkipTutorialCommand(SceneTransitionController scenes, IAnalyticEvents analytics, Prefs prefs, Clock clock) : RunnableAsyncCommand
{
    public override ExecutionContext GetAllowedContext() => ExecutionContext.TutorialSuggestion;

    public override async Task<ExecutionResult> Execute()
    {
        prefs.Set(PersistentStorageKeys.SkipTutorialSuggestion, 1);
        prefs.Save();
        scenes.MakeTransition(SceneNames.Lobby_Main, SceneNames.TutorialSuggestion);
        scenes.LoadAndActivate(SceneNames.Reconnect);
        await clock.Until(() => scenes.IsActive(SceneNames.Lobby_Main));
        scenes.Deactivate(SceneNames.Reconnect, immediately: false);
        analytics.TutorialStageStarted(AnalyticsConsts.TutorialEntrySkipped);
        return ExecutionResult.Success;
    }
}
