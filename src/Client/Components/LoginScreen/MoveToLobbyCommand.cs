using Components.Analytics;

namespace Components.LoginScreen;

/// <summary>
/// Opens the lobby as soon as everything for it is there. What the server doesn't answer is asked for again; if that
/// doesn't help, the player is told like after a lost connection, and may try once more.
/// </summary>
public sealed class MoveToLobbyCommand(
    SceneTransitionController sceneTransition,
    Scenes scenes,
    IResponseCache responseCache,
    ISender sender,
    INetworkStateAdapter networkState,
    IConnectionTasks connection,
    ILoginScreenModel loginScreenModel,
    Signals signalBus,
    IAnalyticEvents analyticEvents,
    SetInitialLockersCommand setupLockers,
    Prefs prefs,
    Clock clock) : RunnableAsyncCommand, ISingleSimultaneousExecute
{
    private const double SecondsBetweenRequests = 5;
    private const int MostRequests = 3;

    private static readonly ResponseKey[] _answers =
    [
        ResponseKey.ForOpCustom(NetworkCodes.Master.LockersSettings),
        ResponseKey.ForEvent(NetworkCodes.Master.RiskAndDuelSetup),
        ResponseKey.ForEvent(NetworkCodes.Master.BannersSetup),
        ResponseKey.ForEvent(NetworkCodes.Master.StoreSetup),
        ResponseKey.ForEvent(NetworkCodes.Master.Info),
    ];

    private static readonly string[] _screens = [SceneNames.Lobby_Bars, SceneNames.Lobby_Main, SceneNames.Reconnect];

    /// <summary>The server may describe the player twice on the way; the lobby opens once.</summary>
    public object ID => this;

    public override ExecutionContext GetAllowedContext() => ExecutionContext.LoginScreen;

    public override async Task<ExecutionResult> Execute()
    {
        prefs.Set(PersistentStorageKeys.UserLaunchedTheGame, 1);
        if (!await WaitForAnswers())
        {
            loginScreenModel.LostConnection = true;
            connection.Disconnect();
            signalBus.Fire(SystemMessageConfigurationSignal.NoInternetConnection);
            return ExecutionResult.Failure(FailureReason.Unspecified);
        }
        await clock.Until(() => _screens.All(scenes.IsLoaded));

        var offersTutorial = prefs.Int(PersistentStorageKeys.SkipTutorialSuggestion) != 1
            && prefs.Int(PersistentStorageKeys.SendTutorialCompletion) != 1
            && IsTutorialAvailable();
        signalBus.Fire(SetActiveLobbyAnimationSignal.Enabled);
        sceneTransition.MakeTransition(offersTutorial ? SceneNames.TutorialSuggestion : SceneNames.Lobby_Main, SceneNames.Reconnect);
        sceneTransition.Deactivate(SceneNames.LoginScreen, false);
        setupLockers.Execute();
        if (offersTutorial)
            analyticEvents.TutorialStageStarted(AnalyticsConsts.TutorialEntryShow);
        return ExecutionResult.Success;
    }

    /// <summary>Whether the account is one that hasn't been through the tutorial.</summary>
    public bool IsTutorialAvailable() =>
        responseCache.GetMasterEventResponse(NetworkCodes.Master.Info) is { IsSuccessful: true, Value: Table info }
        && info.TryGet(17, out bool didTutorial) && !didTutorial;

    private async Task<bool> WaitForAnswers()
    {
        for (var requests = 1; !await clock.Comes(() => _answers.All(IsThere), within: SecondsBetweenRequests); requests++)
        {
            // Without a connection there is nobody to ask; the new one begins with all requests.
            if (networkState.State != ConnectionInternalState.InLobby)
                requests = 0;
            else if (requests == MostRequests)
                return false;
            else
                foreach (var answer in _answers.Where(answer => !IsThere(answer)))
                    sender.OpCustomCommand(answer.groupCode, NetworkRequestFactory.Empty);
        }
        return true;
    }

    private bool IsThere(ResponseKey answer) => responseCache.GetEventResponse(answer) != null;
}

public sealed class MoveToLobbyChain(RequestSetupCommand request, MoveToLobbyCommand move) : CommandChain(request, new OnSuccessRunner(move));
