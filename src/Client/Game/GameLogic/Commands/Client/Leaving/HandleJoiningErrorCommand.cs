using Components.Profile;
using Components.WaitingMatch;

namespace GameLogic.Commands;

/// <summary>The player can't come back into his match: it leads home, and he is told so.</summary>
public sealed class HandleJoiningErrorCommand(
    ApplicationState applicationState, SceneTransitionController scenes, IConnectionTasks connection, IPlayerStatisticsData statistics, TellMatchIsOver tellIsOver)
    : GameCommand
{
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
        statistics.UncountDuel();
        scenes.Deactivate(SceneNames.Reconnect, immediately: false);
        scenes.Deactivate(SceneNames.FindOpponent, immediately: false);
        scenes.MakeTransition(SceneNames.Lobby_Main, SceneNames.Game);
        connection.JoinLobby();
        tellIsOver.Execute(CancellationToken.None).Detach();
        return ExecutionResult.Success;
    }
}
