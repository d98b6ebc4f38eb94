using Components.Analytics;
using Protocol.Lobby;

namespace Components.LoginScreen;

/// <summary>Opens the lobby as soon as its scenes are there, or offers the tutorial first.</summary>
public sealed class MoveToLobbyCommand(
    SceneTransitionController sceneTransition,
    Scenes scenes,
    IResponseCache responses,
    Signals signalBus,
    IAnalyticEvents analytics,
    SetInitialLockersCommand setInitialLocks,
    Prefs prefs,
    Clock clock) : RunnableAsyncCommand
{
    private static readonly string[] _screens = [SceneNames.Lobby_Bars, SceneNames.Lobby_Main, SceneNames.Reconnect];

    public override ExecutionContext GetAllowedContext() => ExecutionContext.LoginScreen;

    public override async Task<ExecutionResult> Execute()
    {
        prefs.Set(PersistentStorageKeys.UserLaunchedTheGame, 1);
        await clock.Until(() => _screens.All(scenes.IsLoaded));

        var offersTutorial = prefs.Int(PersistentStorageKeys.SkipTutorialSuggestion) != 1
            && prefs.Int(PersistentStorageKeys.SendTutorialCompletion) != 1
            && IsTutorialAvailable();
        signalBus.Fire(SetActiveLobbyAnimationSignal.Enabled);
        sceneTransition.MakeTransition(offersTutorial ? SceneNames.TutorialSuggestion : SceneNames.Lobby_Main, SceneNames.Reconnect);
        sceneTransition.Deactivate(SceneNames.LoginScreen, false);
        setInitialLocks.Execute();
        if (offersTutorial)
            analytics.TutorialStageStarted(AnalyticsConsts.TutorialEntryShow);
        return ExecutionResult.Success;
    }

    /// <summary>Whether the account is one that hasn't been through the tutorial.</summary>
    public bool IsTutorialAvailable() => responses.Last<PlayerInfo>() is { HasFinishedLesson: false };
}

/// <summary>From the first word of the server in the lobby to the open lobby. Later the same message only brings news of the player.</summary>
public sealed class MoveToLobbyChain(IContextManager contexts, RequestSetupCommand request, WaitForSetupCommand wait, MoveToLobbyCommand move)
    : CommandChain(request, new OnSuccessRunner(wait.ToChain().ThenOnSuccess(move)))
{
    public override void Run()
    {
        if (contexts.IsActive(ExecutionContext.LoginScreen))
            base.Run();
    }
}
