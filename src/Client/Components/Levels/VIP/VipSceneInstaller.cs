namespace Components.VIP;

public sealed class VipSceneInstaller(VipWindowView view) : Installer
{
    public override void Install(Bindings bind)
    {
        bind.Instance(view);
        bind.Single<PurchaseLotCommand>();
        bind.Single<VipPurchases>();
        bind.Single<ShowVipShelfCommand>();
        bind.Single<VipWindowPresenter>().AsAll();
        bind.On<SceneActivatedSignal>().Here().Does(container => container.Signals.Fire(SetBottomBarSignal.VIP));
        bind.On<SceneActivatedSignal>().Here().Calls<VipWindowPresenter>((window, _) => window.Begin());
        bind.On<SceneDeactivatedSignal>().Here().Calls<SceneTransitionController>((scenes, _) => scenes.UnloadWhenHidden(SceneNames.Vip));
    }
}
