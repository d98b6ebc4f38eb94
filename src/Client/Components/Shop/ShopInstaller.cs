using Components.Lobby;

namespace Components.Shop;

public sealed class ShopInstaller(ShopScreen view, Canvas canvas) : Installer
{
    public override void Install(Bindings bind)
    {
        bind.Instance(view);
        bind.Single<CanvasRegisteringComponent>().AsInterfaces().With(canvas);
        bind.Single<ShopChests>();
        bind.Single<UpdateLotAfterWatchAdAsyncCommand>();
        bind.Single<UpdateLotsCommand>();
        bind.Single<ShopPresenter>().AsAll();

        bind.On<ActivateSceneSignal>().Here().Calls<ShopPresenter>((shop, _) => shop.Enter());
        bind.On<SceneActivatedSignal>().Here().Does(container =>
        {
            container.Signals.Fire(SetBottomBarSignal.Main);
            container.Signals.Fire(SetBottomBarButtonSignal.Shop);
        });
        bind.On<DeactivateSceneSignal>().Here().Calls<ShopPresenter>((shop, _) => shop.Leave());
        bind.On<UpdateLotsSignal>().Runs<UpdateLotsCommand>();
        bind.On<HardwareBackPressSignal>().Unhandled().Calls<ShopPresenter>((shop, press) => press.DidHandle = shop.CloseRules());
    }
}

/// <summary>Chests for money show first what is in them.</summary>
public sealed class ShopChests
{
    public void Show(ShopItem item) => Debug.LogWarning($"{item.Name}: there is no popup for chests yet");
}
