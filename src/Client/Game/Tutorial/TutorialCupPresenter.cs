using Components.GameServices;
using GameLogic;
using GameUI;

namespace Game.Tutorial;

/// <summary>The cup doesn't shine: the hand shows when it is to be thrown.</summary>
public sealed class TutorialCupPresenter(GameModel model, CupView view, CupChangeAnimator change, IGameRoomData room) : CupPresenter(model, view, change, room)
{
    private readonly CupView _view = view;

    protected override void BindShine() => _view.IsShining = false;
}
