namespace Components.Lobby;

/// <summary>
/// A duel without a choice: gets the table ready behind the waiting screen and lets the game creation pick what the
/// player can afford.
/// </summary>
public sealed class StartQuickPlayDuelCommand(SceneTransitionController scenes, IContextManager contexts, Signals signalBus, Clock clock)
    : RunnableAsyncCommand, ISingleSimultaneousExecute
{
    private static readonly string[] _screens = [SceneNames.SelectGameScene, SceneNames.Game];

    public object ID => this;

    public override ExecutionContext GetAllowedContext() => ExecutionContext.Any;

    public override async Task<ExecutionResult> Execute()
    {
        var waiting = _screens.ToHashSet();
        using (signalBus.On<SceneDeactivatedSignal>(signal => waiting.Remove(signal.SceneName)))
        {
            contexts.DeactivateContext(ExecutionContext.Lobby);
            scenes.LoadAndActivate(SceneNames.Reconnect);
            foreach (var screen in _screens)
                scenes.LoadAndDeactivate(screen, true);
            await clock.Until(() => waiting.Count == 0);
        }
        contexts.ActivateContext(ExecutionContext.Lobby);
        signalBus.Fire<SetupQuickDuelSettingsSignal>();
        return ExecutionResult.Success;
    }
}
