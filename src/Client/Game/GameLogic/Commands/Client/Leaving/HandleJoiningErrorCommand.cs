namespace GameLogic.Commands;

/// <summary>The player can't come back into his match: it leads home, and he is told so, unless the server says what has become of it.</summary>
public sealed class HandleJoiningErrorCommand(
    ApplicationState applicationState, SceneTransitionController scenes, IConnectionTasks connection, IGameRoomData room, Signals signalBus, Clock clock) : GameCommand
{
    /// <summary>The server's word is there by then. Of a match without a stake it says nothing.</summary>
    private const double Patience = 2;

    public int ReturnCode { get; private set; }

    public void RunUsingSignal(JoinRoomFailedSignal signal)
    {
        ReturnCode = signal.ReturnCode;
        Run();
    }

    public override ExecutionResult Execute()
    {
        // He may sit at the table before the match begins.
        var isSeated = gameModel.State == GameModelState.WaitingForStart && scenes.IsActive(SceneNames.Game);
        if (!applicationState.IsGameRunning && !isSeated)
            return Fail();
        applicationState.IsGameRunning = false;
        scenes.Deactivate(SceneNames.Reconnect, immediately: false);
        scenes.Deactivate(SceneNames.FindOpponent, immediately: false);
        scenes.MakeTransition(SceneNames.Lobby_Main, SceneNames.Game);
        connection.JoinLobby();
        Tell().Detach();
        return ExecutionResult.Success;
    }

    private async Task Tell()
    {
        var isTold = false;
        using (signalBus.On<SystemMessageConfigurationSignal>(_ => isTold = true))
            if (!await clock.Comes(() => isTold, room.Bet > 0 ? Patience : 0))
                signalBus.Fire(SystemMessageConfigurationSignal.GameEnded);
    }
}
