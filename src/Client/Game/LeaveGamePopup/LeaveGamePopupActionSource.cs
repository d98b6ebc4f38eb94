namespace Game.LeaveGamePopup;

/// <summary>What the player answers.</summary>
public sealed class LeaveGamePopupActionSource : ScopedCompletionSource<LeaveGamePopupActionSource.Action>
{
    public enum Action
    {
        BackToGame = 0,
        LeaveGame = 1,
    }
}
