using Game.GameLogic.Commands.Client;
using GameLogic;
using GameUI;

namespace Game.Tutorial;

/// <summary>Banking is possible before the host speaks of it, and doesn't shine.</summary>
public sealed class TutorialGameScreenPresenter(
    GameModel model, GameScreen view, ThrowArea area, Signals signalBus, ShowLeaveGamePopupCommand showLeaveGamePopup)
    : GameScreenPresenter(model, view, area, signalBus, showLeaveGamePopup)
{
    private readonly GameModel _model = model;
    private readonly GameScreen _view = view;

    protected override void BindCollectButton()
    {
        _view.CollectButton.IsShining = false;
        _model.IsCollectInteractiveReactive.Subscribe(state => _view.CollectButton.CollectInteractive = state);
    }
}
