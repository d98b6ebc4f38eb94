using Components.Lobby;

namespace Components.Shop;

public sealed class ShopInstaller(ShopScreen view, Canvas canvas) : Installer
{
    public override void Install(Bindings bind)
    {
        bind.Instance(view);
        bind.Single<CanvasRegisteringComponent>().AsInterfaces().With(canvas);
        bind.Single<UpdateLotAfterWatchAdAsyncCommand>();
        bind.Single<UpdateLotsCommand>();
        bind.Single<ShopPresenter>().AsAll();

        bind.On<ActivateSceneSignal>().Here().Calls<ShopPresenter>((shop, _) => shop.Enter());
        bind.On<SceneActivatedSignal>().Here().Does(container =>
        {
            container.Signals.Fire(SetBottomBarSignal.Main);
            container.Signals.Fire(SetBottomBarButtonSignal.Shop);
        });
        // Whoever comes from a match's result has left its room; only in the lobby he hears of what he buys.
        bind.On<SceneActivatedSignal>().Here().Calls<IConnectionTasks>((tasks, _) => tasks.JoinLobby());
        bind.On<DeactivateSceneSignal>().Here().Calls<ShopPresenter>((shop, _) => shop.Leave());
        bind.On<UpdateLotsSignal>().Runs<UpdateLotsCommand>();
    }
}
