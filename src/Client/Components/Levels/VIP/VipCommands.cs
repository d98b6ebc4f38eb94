using Components.Lobby;
using Components.ShopRewards;
using Protocol.Lobby;

namespace Components.VIP;

/// <summary>Asks for the club's window. The lobby's bars hear it.</summary>
public sealed class ShowVipWindowSignal;

public sealed class ShowVipWindowCommand(LobbyScreens screens)
    : BaseMoveToCommand(screens, SceneNames.Vip, ExecutionContext.VIP, SetBottomBarButtonSignal.BottomBarButton.Home);

/// <summary>Leads to the shelf of the club, and remembers that the way back from the shop leads here.</summary>
public sealed class ShowVipShelfCommand(VipWindowReturn way, Signals signalBus, SceneTransitionController scenes, Clock clock)
{
    private const double Patience = 5;

    private static readonly SetShopFocusCategorySignal _shelf = new() { FocusCategory = Captions.Vip.Club };

    public async Task Execute()
    {
        signalBus.Fire(SetShopSectionSignal.ShopSection);
        signalBus.Fire<ShopSignal>();
        if (!await clock.Comes(() => scenes.IsActive(SceneNames.Shop_Main), Patience, CancellationToken.None))
            return;
        way.IsOpen = true;
        signalBus.Fire(_shelf);
    }
}

/// <summary>Whether the way back from the shop leads to the club: only as long as the player, who came from there, is in it.</summary>
public sealed class VipWindowReturn(Signals signalBus) : IInitialize
{
    public bool IsOpen { get; set; }

    public void Initialize() => signalBus.On<SceneDeactivatedSignal>(signal => IsOpen &= signal.SceneName != SceneNames.Shop_Main);
}

/// <summary>Buys something of the club for gold. Whether it was sold is the server's word; without one the player sees it by his balance.</summary>
public sealed class PurchaseLotCommand(ServerTalk server)
{
    private const double Patience = 5;

    public async Task<bool> Execute(string productId, CancellationToken token) =>
        await server.Ask<BuyLot, LotBought>(new BuyLot(productId), token, Patience) is { IsBought: true } answer && answer.Id == productId;
}

/// <summary>
/// The two purchases of the club's window. What they bring is shown in a popup of its own, but not before the player has
/// seen how it takes him further.
/// </summary>
public sealed class VipPurchases(
    VipWindowView view, VIPModel vip, IPlayerGlobalData player, PurchaseLotCommand purchase, UnifiedRewardsResponsesStackModel rewards,
    Signals signalBus, Clock clock, SceneScopeCancellationSource scope)
{
    /// <summary>Seconds until the news of bought points are surely there.</summary>
    private const double PatienceForPoints = 3;

    /// <summary>The player's picture is on its way through the levels.</summary>
    public bool IsWalking { get; set; }

    public async Task BuyVipOffer()
    {
        if (vip.Membership.Value is not { } offer)
            return;
        if (player.GoldBalance < offer.Price)
        {
            signalBus.Fire(SystemMessageConfigurationSignal.InstantBuyGold);
            return;
        }
        view.Banner.State = VipBannerView.BuyState.Requesting;
        // Once bought it waits for the news that the offer rests.
        if (!await purchase.Execute(offer.ProductId, scope.Token))
            view.Banner.State = VipBannerView.BuyState.Idle;
    }

    public void AskToBuyVipPoints()
    {
        if (vip.VipPointsLot.Value is { } lot)
            signalBus.Fire(SystemMessageConfigurationSignal.BuyVipPoints(lot.Amount, lot.Price, () => BuyVipPoints(lot).Detach(), null));
    }

    private async Task BuyVipPoints(VipLot lot)
    {
        if (!scope.IsAlive)
            return;
        var token = scope.Token;
        if (player.GoldBalance < lot.Price)
        {
            // The question has to go first.
            await clock.Frames(5, token);
            signalBus.Fire(SystemMessageConfigurationSignal.InstantBuyGold);
            return;
        }
        var button = view.Levels.BuyPointsButton;
        button.Busy = rewards.AutoShowSuppressed = true;
        try
        {
            var isBought = await purchase.Execute(lot.ProductId, token);
            button.Busy = false;
            button.Interactable = vip.VipPointsLot.Value is { IsActive: true };
            if (isBought && await clock.Comes(() => IsWalking, PatienceForPoints, token))
                await clock.Until(() => !IsWalking, token);
        }
        finally
        {
            rewards.AutoShowSuppressed = false;
        }
    }
}
