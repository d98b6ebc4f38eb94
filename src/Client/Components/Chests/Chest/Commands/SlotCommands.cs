using Components.Analytics;
using Components.Lobby;
using Protocol.Lobby;

namespace Components.Chest;

/// <param name="index">Of the slot, from 0.</param>
public sealed class ClickChestSlotSignal(int index)
{
    public int Index => index;
}

public sealed class OpenFreeChestSignal;

/// <summary>Remembers which slot was tapped, for all that follows. While lobby input is blocked, taps are lost.</summary>
public sealed class ClickChestSlotActionRunner(LobbyChestsModel chests, ApplicationState applicationState, ClickChestSlotChain chain)
{
    public void Run(ClickChestSlotSignal signal)
    {
        if (applicationState.LobbyInputBlocked)
            return;
        chests.CurrentChestSlotIndex = signal.Index;
        chain.Run();
    }
}

/// <summary>What a tap on a slot means: a look at the chest, else its clock begins, else it opens.</summary>
public sealed class ClickChestSlotChain(ClickChestSlotCommand click, ActivateChestCommand activate, OpenChestCommand open)
    : CommandChain(click, new OnFailureRunner(activate.ToChain().ThenOnFailure(open)));

/// <summary>Shows a chest whose clock runs, or can't begin because another one's does.</summary>
public sealed class ClickChestSlotCommand(
    LobbyChestsModel chests, ChestSettings settings, ChestPopupModel popup, IPlayerGlobalData player, VIPModel vip,
    SceneTransitionController scenes, IContextManager contexts) : RunnableCommand
{
    public override ExecutionContext GetAllowedContext() => ExecutionContext.Lobby;

    public override ExecutionResult Execute()
    {
        if (chests.CurrentSlot is not { } slot || !ShowsPopup(slot) || !settings.Settings.TryGetValue(slot.Name.Value, out var kind))
            return ExecutionResult.Failure(FailureReason.Unspecified);
        popup.Show(slot, kind);
        contexts.PreviousContext = ExecutionContext.Lobby;
        contexts.DeactivateContext(ExecutionContext.Lobby);
        scenes.LoadAndActivate(SceneNames.Popup_Chest);
        return ExecutionResult.Success;
    }

    private bool ShowsPopup(ChestSlotModel slot)
    {
        var waiting = chests.ChestSlots.Count(one => one.State.Value == ChestSlotState.Waiting);
        var mayWait = player.MembershipTimeLeft > 0 && vip.HasPerk(player.VIPLevel, VipConst.ChestSlot) ? 2 : 1;
        return slot.State.Value == ChestSlotState.Waiting || (slot.State.Value == ChestSlotState.TapToUnlock && waiting >= mayWait);
    }
}

/// <summary>Lets the chest's clock begin.</summary>
public sealed class ActivateChestCommand(LobbyChestsModel chests, ServerTalk server, IAnalyticEvents analytics) : RunnableCommand
{
    public override ExecutionContext GetAllowedContext() => ExecutionContext.Any;

    public override ExecutionResult Execute()
    {
        if (chests.CurrentSlot is not { State.Value: ChestSlotState.TapToUnlock } slot)
            return ExecutionResult.Failure(FailureReason.Unspecified);
        slot.IsRequesting.Value = true;
        server.Tell(new StartChest(slot.Id));
        analytics.QueueChest(slot.Name.Value);
        return ExecutionResult.Success;
    }
}

/// <summary>Opens a chest that is ready, once.</summary>
public sealed class OpenChestCommand(LobbyChestsModel chests, ServerTalk server, IAnalyticEvents analytics) : RunnableCommand
{
    public override ExecutionContext GetAllowedContext() => ExecutionContext.Any;

    public override ExecutionResult Execute()
    {
        if (chests.CurrentSlot is not { State.Value: ChestSlotState.ReadyToOpen, IsRequesting.Value: false } slot)
            return ExecutionResult.Failure(FailureReason.Unspecified);
        slot.IsRequesting.Value = true;
        server.Tell(new OpenChest(slot.Id));
        analytics.OpenChest(slot.Name.Value);
        return ExecutionResult.Success;
    }
}

/// <summary>A chest's clock has begun. After a refusal the next news of the player put the slot right.</summary>
public sealed class HandleChestActivationCommand(LobbyChestsModel chests) : MessageCommand<ChestStarted>
{
    public override void Hear(ChestStarted answer)
    {
        if (answer.IsAccepted && chests.ChestSlots.FirstOrDefault(slot => slot.Id == answer.Id) is { } slot)
            slot.Follow(answer.TimeToUnlock, answer.CostToOpenNow);
    }
}

/// <summary>Takes the gift, or shows what will be in it.</summary>
public sealed class OpenFreeChestCommand(
    LobbyChestsModel chests, IPlayerGlobalData player, VIPModel vip, ServerTalk server, IAnalyticEvents analytics,
    SceneTransitionController scenes, IContextManager contexts) : RunnableCommand
{
    public override ExecutionContext GetAllowedContext() => ExecutionContext.Lobby;

    public override ExecutionResult Execute()
    {
        var chest = chests.FreeChest;
        if (chest.TimeToUnlock > 0)
        {
            foreach (var reward in vip.Levels.Find(level => level.VIPLvl == player.VIPLevel)?.FreeChestRewards ?? [])
                chest.Expect(reward.RewardType, reward.Value);
            contexts.DeactivateContext(ExecutionContext.Lobby);
            scenes.LoadAndActivate(SceneNames.Popup_FreeChest);
            return ExecutionResult.Success;
        }
        if (chest.IsRequesting.Value)
            return ExecutionResult.Failure(FailureReason.OnlyOneRunningInstanceAllowed);
        chest.IsRequesting.Value = true;
        server.Tell(new OpenFreeChest());
        analytics.ClaimBonus();
        return ExecutionResult.Success;
    }
}
