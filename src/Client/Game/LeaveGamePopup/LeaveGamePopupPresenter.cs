using Game.LeaveGamePopup.View;

namespace Game.LeaveGamePopup;

/// <summary>Hands the player's answer on. While nobody waits for one, presses do nothing.</summary>
public sealed class LeaveGamePopupPresenter(LeaveGamePopupView view, LeaveGamePopupActionSource actionSource) : DisposablePresenter, IInitialize
{
    public void Initialize()
    {
        disposables.Add(view.OnCloseClick.Subscribe(_ => actionSource.TrySetResult(LeaveGamePopupActionSource.Action.BackToGame)));
        disposables.Add(view.OnStayClick.Subscribe(_ => actionSource.TrySetResult(LeaveGamePopupActionSource.Action.BackToGame)));
        disposables.Add(view.OnLeaveGameClick.Subscribe(_ => actionSource.TrySetResult(LeaveGamePopupActionSource.Action.LeaveGame)));
    }
}
