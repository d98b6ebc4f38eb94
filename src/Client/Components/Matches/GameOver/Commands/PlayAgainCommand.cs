namespace Components.GameOver;

/// <summary>
/// Leaves the room and asks for another match at the same table, as the play button there does. It succeeds in the new
/// room. A refusal is told by whoever refuses; the player then stays with his result.
/// </summary>
/// <param name="sceneName">The result screen.</param>
public sealed class PlayAgainCommand(
    Signals signalBus, IContextManager contexts, SceneTransitionController scenes, IConnectionTasks connection, Clock clock, string sceneName)
    : RunnableAsyncCommand, ISingleSimultaneousExecute
{
    private const double WaitTimeout = 10;

    private static readonly ExecutionContext[] _resultContexts =
        [ExecutionContext.RiskGameOver, ExecutionContext.DuelGameOver, ExecutionContext.TournamentGameOver];

    /// <summary>One for all result screens.</summary>
    public object ID => typeof(PlayAgainCommand);

    private ExecutionContext CreationContext => sceneName switch
    {
        SceneNames.GameOver_DuelGame => ExecutionContext.DuelCreation,
        SceneNames.GameOver_RiskGame => ExecutionContext.RiskCreation,
        SceneNames.GameOver_Tournament => ExecutionContext.TournamentCreation,
        _ => ExecutionContext.None,
    };

    public override ExecutionContext GetAllowedContext() => ExecutionContext.Any;

    public override async Task<ExecutionResult> Execute()
    {
        if (!_resultContexts.Any(contexts.IsActive))
            return ExecutionResult.Failure(FailureReason.ContextRestriction);
        scenes.LoadAndActivate(SceneNames.Reconnect);
        if (await IsInLobby() && await IsInRoom())
            return ExecutionResult.Success;
        if (scenes.IsActive(sceneName))
            scenes.Deactivate(SceneNames.Reconnect, immediately: false);
        return ExecutionResult.Failure(FailureReason.Unspecified);
    }

    private async Task<bool> IsInLobby()
    {
        var stateReached = false;
        using var _ = signalBus.On<TargetStateReachedSignal>(_ => stateReached = true);
        connection.JoinLobby();
        return await clock.Comes(() => stateReached, within: WaitTimeout);
    }

    private async Task<bool> IsInRoom()
    {
        var (joinedRoom, isRefused) = (false, false);
        using var answers = Disposable.Combine(
            signalBus.On<JoinedRoomSignal>(_ => joinedRoom = true),
            signalBus.On<CreateRoomFailedSignal>(_ => isRefused = true),
            // Too few chips, or a table that is closed.
            signalBus.On<SystemMessageConfigurationSignal>(_ => isRefused = true));
        contexts.ActivateContext(CreationContext);
        signalBus.Fire(new BottomBarPlaySignal());
        contexts.ActivateContext(ExecutionContext.Game);
        await clock.Comes(() => joinedRoom || isRefused || !scenes.IsActive(sceneName), within: WaitTimeout);
        // Elsewhere these contexts belong to other screens by now.
        if (!joinedRoom && scenes.IsActive(sceneName))
        {
            contexts.DeactivateContext(CreationContext);
            contexts.DeactivateContext(ExecutionContext.Game);
        }
        return joinedRoom;
    }
}

/// <summary>Another match, and the way to it.</summary>
/// <param name="onSuccessCommand">Leads from the result to where the new room is shown.</param>
public sealed class PlayAgainChain<T>(PlayAgainCommand playAgain, T onSuccessCommand) : CommandChain(playAgain, new OnSuccessRunner(onSuccessCommand))
    where T : IRunnable;
