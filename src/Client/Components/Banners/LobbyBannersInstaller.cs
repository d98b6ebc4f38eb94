namespace Components.Banners;

/// <summary>The carousel, in the lobby.</summary>
public sealed class LobbyBannersInstaller(LobbyBannersView view) : Installer
{
    public override void Install(Bindings bind)
    {
        bind.Single<HandleBannerActionCommand>();
        bind.Single<ShowLargeBannerCommand>();
        bind.Single<SmallBannerPresenter>().AsInterfaces().With(view);
        bind.Signal<FreeVipSignal>();
        bind.On<BannerActionSignal>().Calls<HandleBannerActionCommand>((command, signal) => command.Run(signal));
    }
}

/// <summary>What other scenes need of the banners.</summary>
public sealed class BannersSharedInstaller : Installer
{
    public override void Install(Bindings bind)
    {
        bind.Single<LargeBanner>();
        bind.Single<TryFeaturingOfferChain>().AsInterfaces();
    }
}
