namespace Components.ShopRewards;

/// <summary>What the popup shares with all scenes.</summary>
public sealed class ShopRewardsInstaller : Installer
{
    public override void Install(Bindings bind)
    {
        bind.RegisterResourceLocator<IUnifiedRewardsPopupSequence>();
        bind.Single<UnifiedRewardsResponsesStackModel>();
        bind.Single<ToldGifts>();
        bind.Single<BeforeGifts>();
        bind.On<PlayerLeftSignal>().Calls<UnifiedRewardsResponsesStackModel>((stack, _) => stack.Clear());
        bind.Hears<HandleGiftComesCommand>();
        bind.Hears<ShowShopRewardsCommand>();
    }
}
