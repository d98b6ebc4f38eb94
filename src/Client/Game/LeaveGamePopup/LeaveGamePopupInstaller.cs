using Components.Lobby;
using Game.LeaveGamePopup.Commands;
using Game.LeaveGamePopup.View;

namespace Game.LeaveGamePopup;

public sealed class LeaveGamePopupInstaller(LeaveGamePopupView view, Canvas canvas) : Installer
{
    public override void Install(Bindings bind)
    {
        bind.Instance(view);
        bind.Single<CanvasRegisteringComponent>().AsInterfaces().With(canvas);
        bind.Single<LeaveGamePopupPresenter>().AsAll();
        bind.Single<LeaveGamePopupActionSource>();
        bind.Single<LeaveGameSetupCommand>();
        bind.Single<LeaveGamePopupSequence>().AsInterfaces();
        bind.Provides<ILeaveGamePopupSequence>();
        bind.RunsWhileShown<LeaveGamePopupSequenceStarterService>();
        bind.On<HardwareBackPressSignal>().Unhandled().Calls<LeaveGamePopupPresenter>((presenter, press) => presenter.OnBackKey(press));
        // However the match ends, the question ends with it.
        bind.On<DeactivateSceneSignal>().About(SceneNames.Game).Calls<SceneTransitionController>((scenes, _) => scenes.Deactivate(SceneNames.Popup_LeaveGame, immediately: false));
    }
}
