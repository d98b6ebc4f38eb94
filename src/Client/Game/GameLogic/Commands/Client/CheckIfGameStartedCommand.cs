namespace GameLogic.Commands;

/// <summary>Calls the player back to a match that runs while he looks at something else.</summary>
public sealed class CheckIfGameStartedCommand(Signals signalBus, SceneTransitionController scenes, ApplicationState applicationState) : GameCommand
{
    public override ExecutionResult Execute()
    {
        if (gameModel.State is not (GameModelState.EndGame or GameModelState.WaitingForStart) && !scenes.IsActive(SceneNames.Game))
        {
            applicationState.IsGameRunning = true;
            signalBus.Fire<GameInProgressSignal>();
        }
        return ExecutionResult.Success;
    }
}
