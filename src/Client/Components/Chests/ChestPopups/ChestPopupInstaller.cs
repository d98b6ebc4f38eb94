using Components.Chest;

namespace Components.ChestPopups;

public sealed class OpenNowSignal;

public sealed class SpeedUpSignal;

public sealed class ClickBuyChestSignal;

public sealed class ChestPopupInstaller(ChestPopupRewarded view) : Installer
{
    public override void Install(Bindings bind)
    {
        bind.Instance(view);
        bind.Single<ChestPopupPresenter>().AsAll();
        bind.Single<CheckIfCanOpenNowChestCommand>();
        bind.Single<OpenNowChestCommand>();
        bind.Single<OpenNowChestChain>();
        bind.Single<ClosePopupAndActivatePreviousContextCommand>().With(ExecutionContext.Popup_Chest, bind.SceneName);
        bind.Single<SpeedUpChestCommandAsync>();
        bind.Single<ClickBuyChestCommand>();

        bind.Signal<OpenNowSignal>().Runs<OpenNowChestChain>();
        bind.Signal<SpeedUpSignal>().Calls((container, _) =>
        {
            if (container.Get<SceneScopeCancellationSource>() is { IsAlive: true } scope)
                container.Get<SpeedUpChestCommandAsync>().Execute(scope.Token).Detach();
        });
        bind.Signal<ClickBuyChestSignal>().Runs<ClickBuyChestCommand>();
        bind.On<ClosePopupSignal>().Runs<ClosePopupAndActivatePreviousContextCommand>();
        bind.On<HardwareBackPressSignal>().Closes<ClosePopupAndActivatePreviousContextCommand>();
        bind.On<ActivateSceneSignal>().Here().Calls<ChestPopupPresenter>((presenter, _) => presenter.Open());
        bind.On<SceneDeactivatedSignal>().Here().Calls<ChestPopupPresenter>((presenter, _) => presenter.Close());
    }
}
