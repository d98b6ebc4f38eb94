using Components.Chest;

namespace Components.ChestOpening;

public sealed class ChestOpeningInstaller(OpenChestView view, BlurredBackground harbour) : Installer
{
    public override void Install(Bindings bind)
    {
        bind.Instance(view);
        bind.Single<PressWhenChestOpeningCommand>();
        bind.Single<SetStateForChestOpeningCommand>();
        bind.Single<ShowPrizeCardCommand>();
        bind.Single<CloseChestOpeningCommand>();
        bind.Single<ChestOpeningPresenter>().AsAll();

        bind.Signal<PressWhenChestOpeningSignal>().Runs<PressWhenChestOpeningCommand>();
        bind.Signal<ChestDroppedSignal>().Calls<SetStateForChestOpeningCommand>((command, _) => command.Run(ChestOpeningState.WaitingForTap));
        bind.Signal<ChestOpenedSignal>().Calls<SetStateForChestOpeningCommand>((command, _) => command.Run(ChestOpeningState.ShowingPrizes));
        bind.On<ChestOpenedSignal>().Runs<ShowPrizeCardCommand>();
        bind.Signal<NextPrizeCardSignal>().Runs<ShowPrizeCardCommand>();
        bind.Signal<CloseChestOpeningSignal>().Runs<CloseChestOpeningCommand>();
        bind.On<ActivateSceneSignal>().Here().Does(_ => harbour.Show(immediately: true));
        bind.On<SceneDeactivatedSignal>().Here().Does(_ => harbour.HideInstantly());
        // Whoever hides the scene, the next chest must find it free.
        bind.On<DeactivateSceneSignal>().Here().Calls<ChestOpeningModel>((opening, _) => opening.Clear());
        bind.On<SceneDeactivatedSignal>().Here().When(_ => !bind.Container.Get<ChestOpeningModel>().IsShown).Calls<ChestOpeningPresenter>((presenter, _) => presenter.Clear());
    }
}
