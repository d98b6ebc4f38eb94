using Components.Chest;
using Protocol.Lobby;

namespace Components.ChestPopups;

/// <summary>Whether the player has the gold to open the chest at once.</summary>
public sealed class CheckIfCanOpenNowChestCommand(LobbyChestsModel chests, IPlayerGlobalData player) : RunnableCommand
{
    public override ExecutionContext GetAllowedContext() => ExecutionContext.Any;

    public override ExecutionResult Execute() =>
        player.GoldBalance >= chests.CurrentSlot?.CostForUnlock.Value ? ExecutionResult.Success : ExecutionResult.Failure(FailureReason.InsufficientGold);
}

/// <summary>Asks for a chest that isn't ready yet. The server takes the gold.</summary>
public sealed class OpenNowChestCommand(LobbyChestsModel chests, ServerTalk server) : RunnableCommand
{
    public override ExecutionContext GetAllowedContext() => ExecutionContext.Any;

    public override ExecutionResult Execute()
    {
        if (chests.CurrentSlot is not { State.Value: ChestSlotState.Waiting or ChestSlotState.TapToUnlock } slot)
            return ExecutionResult.Failure(FailureReason.Unspecified);
        slot.IsRequesting.Value = true;
        server.Tell(new OpenChest(slot.Id));
        return ExecutionResult.Success;
    }
}

/// <summary>Closes the popup and opens the chest, or offers gold to a player who is short of it.</summary>
public sealed class OpenNowChestChain(
    CheckIfCanOpenNowChestCommand check, ClosePopupAndActivatePreviousContextCommand close, OpenNowChestCommand open, OpenChestCommand openReady, Signals signalBus)
    : CommandChain(check, new ActionRunner(
        // Its clock may have run out while the player thought about it.
        onSuccess: () => close.ToChain().Then(open.ToChain().ThenOnFailure(openReady)).Run(),
        onFailure: () => signalBus.Fire(SystemMessageConfigurationSignal.InstantBuyGold)));
