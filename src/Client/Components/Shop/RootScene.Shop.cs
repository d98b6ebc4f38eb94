using Components.Banners;
using Components.Shop;
using Components.ShopRewards;

namespace Core;

public sealed partial class RootScene
{
    partial void InstallShop(Bindings bind)
    {
        bind.Install<StorePurchaseInstaller>();
        bind.Install<ShopSharedModelInstaller>();
        bind.Install<ShopRewardsInstaller>();
        bind.Install<BannersSharedInstaller>();
    }
}
