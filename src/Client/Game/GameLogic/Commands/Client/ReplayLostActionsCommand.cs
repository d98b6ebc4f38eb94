namespace GameLogic.Commands;

/// <summary>Does once more what the player did and the server never heard of: moved dice, then at most one action.</summary>
public sealed class ReplayLostActionsCommand(Signals signalBus) : GameCommand
{
    public override ExecutionResult Execute()
    {
        if (gameModel.State == GameModelState.WaitingForStart)
            return Fail(FailureReason.ModelState);
        if (!gameModel.ShouldRerunLostCommands)
            return Fail();
        // The action that is sent again takes the place of the lost one.
        var action = gameModel.EndingAction;
        gameModel.EndingAction = EndingAction.None;
        if (gameModel.State == GameModelState.Pick && !TryMovingDice())
            return Fail();

        object? signal = action switch
        {
            EndingAction.CupClick => new RandomRollSignal(),
            EndingAction.AdditionalRoll => new AdditionalRollSignal(),
            EndingAction.Undobrix => new UnDobrixSignal(),
            EndingAction.DoublePoints => new DoublePointsSignal(),
            EndingAction.Collect => new CollectSignal(),
            _ => null,
        };
        if (signal != null)
            signalBus.Fire(signal);
        return ExecutionResult.Success;
    }

    private bool TryMovingDice()
    {
        var (stash, roll) = (gameModel.StashedPick, gameModel.CurrentRoll);
        // A client that has only just heard of the match had no dice to move.
        if (stash.Count == 0)
            return true;
        if (!stash.Select(die => die.Value).SequenceEqual(roll.Select(die => die.Value)))
        {
            Debug.LogExceptionForReport($"Inconsistent rolls. Stash = {string.Join(',', stash)} Current = {string.Join(',', roll)}");
            return false;
        }
        for (var i = 0; i < roll.Count; i++)
            if (stash[i].IsUsed != roll[i].IsUsed)
                signalBus.Fire(new PickTheDieSignal { index = i });
        return true;
    }
}
