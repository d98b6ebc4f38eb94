using Components.ShopRewards;
using Protocol.Lobby;

namespace Components.Chest;

/// <summary>Shows what was in a chest that the server has opened, wherever the player is. One that comes while another is shown waits for its turn.</summary>
public sealed class MoveToChestOpeningCommand(
    ChestOpeningModel opening, BeforeGifts first, SceneTransitionController scenes, IContextManager contexts, Clock clock) : RunnableCommand<OpenedChest>
{
    public override ExecutionContext GetAllowedContext() => ExecutionContext.Any;

    protected override ExecutionResult Execute(OpenedChest chest)
    {
        opening.Add(chest);
        Show().Detach();
        return ExecutionResult.Success;
    }

    /// <summary>Of several that have waited the first shows itself, and the others come one after the other when it is closed.</summary>
    private async Task Show()
    {
        if (first.IsThere)
            await clock.Until(() => !first.IsThere);
        if (opening.IsShown || !opening.ShowNext())
            return;
        scenes.LoadAndActivate(SceneNames.ChestOpening);
        await CoverLobby();
    }

    /// <summary>The lobby takes no taps below, not even when a popup that closes there gives it back its turn.</summary>
    private async Task CoverLobby()
    {
        opening.ReturnsToLobby = false;
        while (opening.IsShown)
        {
            if (contexts.IsActive(ExecutionContext.Lobby))
            {
                contexts.DeactivateContext(ExecutionContext.Lobby);
                opening.ReturnsToLobby = true;
            }
            await clock.Until(() => !opening.IsShown || contexts.IsActive(ExecutionContext.Lobby));
        }
    }
}

/// <summary>What all answers have in common by which the server opens a chest.</summary>
public abstract class HandleOpenedChestCommand<T>(MoveToChestOpeningCommand moveToOpening, ToldGifts gifts, params PrizeCardType[] shown) : MessageCommand<T> where T : class
{
    /// <returns>False when the server has refused.</returns>
    protected bool Open(bool isOpen, string kind, IReadOnlyList<Table>? prizes)
    {
        if (!isOpen)
            return false;
        if (!gifts.Take(out var id))
            return true;
        MakeRoom();
        var cards = (prizes ?? []).Select(prize => PrizeCardModel.Of(ChestPrize.Read(prize))).OfType<PrizeCardModel>();
        moveToOpening.Run(new OpenedChest(id, kind.ToLowerInvariant(), [.. cards.Where(card => shown.Contains(card.PrizeCardType))]));
        return true;
    }

    /// <summary>A chest is about to come.</summary>
    protected virtual void MakeRoom() { }
}

/// <summary>For a chest of the lobby's slots.</summary>
public sealed class HandleOpenChestCommand(MoveToChestOpeningCommand moveToOpening, ToldGifts gifts, TellWhyChestStaysClosedCommand tellWhy, RequestInfoCommand requestInfo)
    : HandleOpenedChestCommand<ChestOpened>(moveToOpening, gifts, PrizeCardType.Chips, PrizeCardType.PowerDice, PrizeCardType.Collection)
{
    public override void Hear(ChestOpened answer)
    {
        if (Open(answer.IsOpen, answer.Kind, answer.Prizes))
            requestInfo.Execute();
        else
            tellWhy.Run();
    }
}

/// <summary>For a chest that was bought, or is a reward, and for any that the player didn't look at to the end when it was opened.</summary>
public sealed class HandleOpenPaidChestCommand(MoveToChestOpeningCommand moveToOpening, ToldGifts gifts, Signals signalBus)
    : HandleOpenedChestCommand<ChestGiven>(moveToOpening, gifts, Enum.GetValues<PrizeCardType>())
{
    public override void Hear(ChestGiven told) => Open(told.IsOpen, told.Kind, told.Prizes);

    protected override void MakeRoom() => signalBus.Fire<ClosePopupSignal>();
}

public sealed class HandleOpenFreeChestCommand(MoveToChestOpeningCommand moveToOpening, ToldGifts gifts, Signals signalBus)
    : HandleOpenedChestCommand<FreeChestOpened>(moveToOpening, gifts, Enum.GetValues<PrizeCardType>())
{
    public override void Hear(FreeChestOpened answer)
    {
        if (!Open(answer.IsOpen, ChestNameCodes.FREE, answer.Prizes))
            signalBus.Fire(ChestMessages.OpenedElsewhere);
    }
}

/// <summary>The server didn't open a chest. What the player owns now tells why.</summary>
public sealed class TellWhyChestStaysClosedCommand(
    LobbyChestsModel chests, IPlayerGlobalData player, WaitForInfoCommand waitForInfo, RequestInfoCommand requestInfo, Signals signalBus, Clock clock)
    : RunnableAsyncCommand, ISingleSimultaneousExecute
{
    private const double Patience = 5;

    public object ID => this;

    public override ExecutionContext GetAllowedContext() => ExecutionContext.Any;

    public override async Task<ExecutionResult> Execute()
    {
        var id = chests.CurrentSlot?.Id;
        using var limit = clock.Limit(Patience);
        var info = waitForInfo.Execute(limit.Token);
        requestInfo.Execute();
        await info;
        // The handlers of this message have all had their turn by the next frame.
        await clock.NextFrame();
        var slot = chests.ChestSlots.FirstOrDefault(slot => slot.Id == id && slot.State.Value != ChestSlotState.Empty);
        signalBus.Fire(slot == null ? ChestMessages.OpenedElsewhere
            : player.GoldBalance < slot.CostForUnlock.Value ? SystemMessageConfigurationSignal.InstantBuyGold
            : SystemMessageConfigurationSignal.Warning);
        return ExecutionResult.Success;
    }
}
