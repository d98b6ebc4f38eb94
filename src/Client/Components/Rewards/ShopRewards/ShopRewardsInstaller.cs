using Components.Lobby;

namespace Components.ShopRewards;

/// <summary>What the popup shares with all scenes.</summary>
public sealed class ShopRewardsInstaller : Installer
{
    public override void Install(Bindings bind)
    {
        bind.RegisterResourceLocator<IUnifiedRewardsPopupSequence>();
        bind.Single<UnifiedRewardsResponsesStackModel>();
        bind.Single<ToldGifts>();
        bind.Single<IHearsPlayerInfo, GiftsInfo>();
        bind.Hears<HandleGiftComesCommand>();
        bind.Hears<ShowShopRewardsCommand>();
    }
}
