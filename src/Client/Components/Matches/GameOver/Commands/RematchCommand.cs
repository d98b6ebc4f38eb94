namespace Components.GameOver;

/// <summary>Tells the opponent that the player wants another match. The server begins it when both do.</summary>
public sealed class RematchCommand(
    IContextManager contexts, IntermediatePlayersInfo players, IGameResults results, IPlayerGlobalData player, IGameRoomData room, Signals signalBus)
    : RunnableCommand
{
    public override ExecutionContext GetAllowedContext() => ExecutionContext.DuelGameOver;

    public override ExecutionResult Execute()
    {
        if (player.ChipsBalance < room.Bet)
        {
            // The server would send him away from the table without a word.
            signalBus.Fire(SystemMessageConfigurationSignal.InstantBuyChips);
            return ExecutionResult.Failure(FailureReason.InsufficientChips);
        }
        if (players.Local.IsInRoom)
        {
            contexts.ActivateContext(ExecutionContext.Game);
            players.Local.SetReady(true, sendToServer: true);
        }
        results.DidCallForRematch = true;
        return ExecutionResult.Success;
    }
}
