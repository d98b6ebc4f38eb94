namespace GameLogic.Commands;

/// <summary>The thrown dice lie still. A lost roll, on which nothing can be picked, is a failure.</summary>
public sealed class EndRollCommand(ISoundPlayer soundPlayer) : GameCommand
{
    public override ExecutionResult Execute()
    {
        gameModel.IsRolling = false;
        if (gameModel.State != GameModelState.Client_DobrixRoll)
            return ExecutionResult.Success;
        soundPlayer.Play(Sounds.Dobrix);
        gameModel.State = GameModelState.Dobrix;
        return Fail(FailureReason.ActionsNotPossible);
    }
}
