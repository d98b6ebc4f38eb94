using Game.LeaveGamePopup.View;

namespace Game.LeaveGamePopup;

/// <summary>Hands the player's answer on. While nobody waits for one, presses do nothing.</summary>
public sealed class LeaveGamePopupPresenter(LeaveGamePopupView view, LeaveGamePopupActionSource actionSource) : DisposablePresenter, IInitialize
{
    public void Initialize()
    {
        disposables.Add(view.OnCloseClick.Subscribe(OnCloseClick));
        disposables.Add(view.OnStayClick.Subscribe(OnCloseClick));
        disposables.Add(view.OnLeaveGameClick.Subscribe(OnLeaveGameClick));
    }

    /// <summary>The back key stays, like the cross.</summary>
    public void OnBackKey(HardwareBackPressSignal press)
    {
        press.DidHandle = true;
        OnCloseClick(default);
    }

    private void OnCloseClick(Unit click) => actionSource.TrySetResult(LeaveGamePopupActionSource.Action.BackToGame);
    private void OnLeaveGameClick(Unit click) => actionSource.TrySetResult(LeaveGamePopupActionSource.Action.LeaveGame);
}
