using Game.GameLogic.Commands.Client;
using GameLogic;
using GameUI;

namespace Game.Tutorial;

/// <summary>The bank button rests until the host speaks of it, whatever the dice are worth, and doesn't shine.</summary>
public sealed class TutorialGameScreenPresenter(
    GameModel model, TutorialModel lesson, GameScreen view, ThrowArea area, Signals signalBus, ShowLeaveGamePopupCommand showLeaveGamePopup)
    : GameScreenPresenter(model, view, area, signalBus, showLeaveGamePopup)
{
    private readonly GameModel _model = model;
    private readonly GameScreen _view = view;

    protected override void BindCollectButton()
    {
        _view.CollectButton.IsShining = false;
        // Its first state decides whether it ever takes clicks.
        _view.CollectButton.CollectInteractive = CollectButtonState.CollectInteractable;
        _model.IsCollectInteractiveReactive.CombineLatest(lesson.Help, (state, _) => lesson.LetsBank ? state : CollectButtonState.CollectInactive)
            .Subscribe(state => _view.CollectButton.CollectInteractive = state);
    }
}
