using Components.AdsManagement;
using Components.Analytics;
using Protocol.Lobby;

namespace Components.Shop;

/// <summary>Buys something for gold. Who has too little is shown the way to the bank.</summary>
public sealed class PurchaseLotCommand(ShopModel shop, IPlayerGlobalData player, ServerTalk server, Signals signals) : RunnableCommand<string>
{
    public override ExecutionContext GetAllowedContext() => ExecutionContext.Any;

    protected override ExecutionResult Execute(string id)
    {
        if (shop.Find(id) is not { } item)
            return ExecutionResult.Failure(FailureReason.NotFound);
        if (item.Price > player.GoldBalance)
        {
            signals.Fire(SystemMessageConfigurationSignal.InstantBuyGold);
            return ExecutionResult.Failure(FailureReason.Unspecified);
        }
        item.IsPurchasing.Value = true;
        Buy(item).Detach();
        return ExecutionResult.Success;
    }

    private async Task Buy(ShopItem item)
    {
        var bought = await server.Ask<BuyLot, LotBought>(new BuyLot(item.ProductId), CancellationToken.None);
        item.IsPurchasing.Value = false;
        if (bought == null)
            signals.Fire(SystemMessageConfigurationSignal.Warning);
        else if (!bought.IsBought)
            signals.Fire(PurchaseMessages.SoldOut);
    }
}

/// <summary>Shows what has become of a lot, whoever bought it.</summary>
public sealed class HandlePurchaseLotCommand(ShopModel shop, IAnalyticEvents analytics) : MessageCommand<LotBought>
{
    public override void Hear(LotBought bought)
    {
        if (shop.Find(bought.Id) is not { } item)
            return;
        (item.IsPurchasing.Value, item.State.Value, item.Adverts.Value) = (false, bought.State, new Progress(bought.AdvertsWatched, bought.AdvertsNeeded));
        if (bought.IsBought)
            analytics.PurchaseLot(item.ProductId, (int)item.Type, item.Amount, item.Price);
    }
}

/// <summary>An advert for a lot has counted.</summary>
public sealed class HandleLotAdvertCommand(ShopModel shop) : MessageCommand<LotChanged>
{
    public override void Hear(LotChanged changed)
    {
        if (changed.IsGranted && shop.Find(changed.Id) is { } item)
            (item.IsPurchasing.Value, item.State.Value, item.Adverts.Value) = (false, changed.State, new Progress(changed.AdvertsWatched, changed.AdvertsNeeded));
    }
}

/// <summary>Shows an advert for a lot. That it counted is told by the server.</summary>
public sealed class UpdateLotAfterWatchAdAsyncCommand(ShowRewardedAdAsyncCommand showAdvert) : IActionCommandAsync<string>
{
    public Task Execute(string id, CancellationToken token) => showAdvert.Execute(string.Format(AdPlacementCodes.LOT_ID, id), token);
}

/// <summary>Pays for new lots. They come with the news of the store.</summary>
public sealed class UpdateLotsCommand(ServerTalk server, Signals signals, ShopModel shop, IPlayerGlobalData player, Clock clock) : RunnableCommand
{
    public override ExecutionContext GetAllowedContext() => ExecutionContext.Shop;

    public override ExecutionResult Execute()
    {
        (shop.CostForUpdateLots > player.GoldBalance ? AskForGold() : Renew()).Detach();
        return ExecutionResult.Success;
    }

    private async Task AskForGold()
    {
        // The question has to go first.
        await clock.Frames(5, CancellationToken.None);
        signals.Fire(SystemMessageConfigurationSignal.InstantBuyGold);
    }

    private async Task Renew()
    {
        if (await server.Ask<RenewLots, LotsRenewed>(new RenewLots(), CancellationToken.None) is { IsDone: false })
            signals.Fire(PurchaseMessages.NothingToRenew);
    }
}
