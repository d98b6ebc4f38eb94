namespace GameLogic.Commands;

/// <summary>Notices that every die of the roll was set aside and scores: all six may be rolled again.</summary>
public sealed class FreeRollCommand(ISoundPlayer soundPlayer) : GameCommand
{
    public override ExecutionResult Execute()
    {
        // A player who has asked for the next roll already can't ask once more.
        if (gameModel.State is GameModelState.EndGame or GameModelState.Client_WaitingForResponse
            || !CurrentRow.IsValid || !gameModel.CurrentRoll.All(die => die.IsUsed))
            return Fail();
        gameModel.State = GameModelState.Client_FreeRoll;
        soundPlayer.Play(Sounds.FreeRoll);
        return ExecutionResult.Success;
    }
}
