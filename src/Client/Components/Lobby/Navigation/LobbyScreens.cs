using static Core.SetBottomBarButtonSignal;

namespace Components.Lobby;

/// <summary>
/// The screens behind the lobby's tabs. One takes the place of another while the bars and the harbour stay. A tab
/// pressed during a change does nothing: the first one counts. Whatever else leads the player on meanwhile, such as a
/// login or a match, has the last word.
/// </summary>
public sealed class LobbyScreens(
    SceneTransitionController sceneTransition, Scenes scenes, IContextManager contexts, LobbyBottomBar bottomBar, ApplicationState applicationState,
    Signals signalBus, Clock clock)
{
    private const double FadeDuration = 0.15;

    private static readonly string[] _lobbyCoreScenes = [SceneNames.Lobby_Bars, SceneNames.Lobby_Background];

    private static readonly ExecutionContext[] _allowedContexts =
    [
        ExecutionContext.Lobby, ExecutionContext.Shop, ExecutionContext.Profile, ExecutionContext.Collection, ExecutionContext.Friends,
        ExecutionContext.EventsHub, ExecutionContext.SystemMessage, ExecutionContext.RiskCreation, ExecutionContext.DuelCreation,
        ExecutionContext.TournamentCreation, ExecutionContext.GameModeSelection, ExecutionContext.VIP,
    ];

    private bool _locked;

    /// <summary>He has asked for a match, and mustn't be elsewhere when it begins.</summary>
    private bool IsWaitingForMatch => sceneTransition.Stays(SceneNames.Reconnect);

    /// <param name="context">The screen's own.</param>
    public async Task<ExecutionResult> MoveTo(string newScene, ExecutionContext context, BottomBarButton activeButton)
    {
        if (!_allowedContexts.Any(contexts.IsActive))
            return ExecutionResult.Failure(FailureReason.ContextRestriction);
        if (contexts.TopContext == context || _locked || IsWaitingForMatch || !sceneTransition.Exists(newScene))
            return ExecutionResult.Failure(FailureReason.Unspecified);
        _locked = true;
        var moves = sceneTransition.Moves;
        try
        {
            await Load(newScene);
            if (sceneTransition.Moves != moves || IsWaitingForMatch)
                return ExecutionResult.Failure(FailureReason.ContextRestriction);
            // What was under way when the tab was pressed ends here.
            sceneTransition.ForgetTransitions();
            foreach (var scene in scenes.Loaded.Except(_lobbyCoreScenes).Where(GivesWay).ToArray())
                sceneTransition.Deactivate(scene, false);
            contexts.EndCreation();
            // The table is laid while he chooses one.
            contexts.DeactivateContext(ExecutionContext.Game);
            bottomBar.ActiveButton.Value = activeButton;
            await clock.Seconds(FadeDuration);
            if (sceneTransition.Moves != moves)
                return ExecutionResult.Failure(FailureReason.ContextRestriction);
            sceneTransition.LoadAndActivate(newScene);
            foreach (var scene in _lobbyCoreScenes.Where(scene => !sceneTransition.Stays(scene)))
                sceneTransition.LoadAndActivate(scene);
            // Somebody may hide it again before it is there.
            await clock.Until(() => sceneTransition.IsActive(newScene) || !sceneTransition.Stays(newScene));
        }
        finally
        {
            _locked = false;
        }
        if (!sceneTransition.Stays(newScene))
            return ExecutionResult.Failure(FailureReason.Unspecified);
        var isHome = newScene == SceneNames.Lobby_Main;
        signalBus.Fire(isHome ? ChangeLobbyBlurSignal.Normal : ChangeLobbyBlurSignal.Blur);
        signalBus.Fire(isHome ? ConfigTopBarSignal.OnlySettings : ConfigTopBarSignal.AllVisible);
        return ExecutionResult.Success;
    }

    /// <summary>All that is there, and screens on their way. A popup that only begins to appear has not been seen yet, and stays.</summary>
    private bool GivesWay(string scene) => sceneTransition.IsActive(scene)
        || (sceneTransition.Stays(scene) && scenes.Root(scene)!.Below<Canvas>().Any(canvas => canvas.Layer == Layers.Screens));

    /// <summary>A screen that can't be built leaves the player where he is. Until it is there, the old one takes no other press.</summary>
    private async Task Load(string newScene)
    {
        applicationState.LobbyInputBlocked = true;
        try
        {
            await scenes.Load(newScene);
        }
        finally
        {
            applicationState.LobbyInputBlocked = false;
        }
    }
}
