using Game.LeaveGamePopup.Commands;
using Game.LeaveGamePopup.View;
using Action = Game.LeaveGamePopup.LeaveGamePopupActionSource.Action;

namespace Game.LeaveGamePopup;

public sealed class LeaveGamePopupInstaller(LeaveGamePopupView view) : Installer
{
    public override void Install(Bindings bind)
    {
        bind.Instance(view);
        bind.Single<LeaveGamePopupPresenter>().AsInterfaces();
        bind.Single<LeaveGameSetupCommand>();
        bind.Popup<ILeaveGamePopupSequence, LeaveGamePopupSequence, LeaveGamePopupActionSource, Action>(closed: Action.BackToGame);
        // However the match ends, the question ends with it.
        bind.On<DeactivateSceneSignal>().About(SceneNames.Game).Calls<SceneTransitionController>((scenes, _) => scenes.Deactivate(SceneNames.Popup_LeaveGame, immediately: false));
    }
}
