using Components.Lobby;

namespace Components.Shop;

/// <summary>What the shop has is known everywhere, before anybody opens it.</summary>
public sealed class ShopSharedModelInstaller : Installer
{
    public override void Install(Bindings bind)
    {
        bind.Single<ShopModel>();
        bind.Single<IHearsPlayerInfo, ShopLotsInfo>();
        bind.Single<OffersFeaturingRepository>();
        bind.Hears<HandleStoreSetupCommand>();
        bind.Hears<HandlePurchaseLotCommand>();
        bind.Hears<HandleLotAdvertCommand>();
        bind.Single<PurchaseLotCommand>();
        bind.On<SetShopSectionSignal>().Calls<ShopModel>((shop, signal) => shop.CurrentSection.Value = signal.SectionType);
        bind.On<SetShopFocusCategorySignal>().Calls<ShopModel>((shop, signal) => shop.CategoryFocus.Value = signal.FocusCategory);
        bind.On<SetProductLoaderStateSignal>().Calls<ShopModel>((shop, signal) =>
        {
            if (shop.Find(signal.productId) is { } item)
                item.IsPurchasing.Value = signal.isPurchasing;
        });
    }
}
