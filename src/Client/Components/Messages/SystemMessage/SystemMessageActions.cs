using Type = Core.SystemMessageConfigurationSignal.Type;

namespace Components.SystemMessage;

/// <summary>What the buttons do by themselves for each kind of message, before the message's own callback.</summary>
public sealed class SystemMessageActions(IContextManager contexts, Signals signalBus)
{
    private readonly ShopSignal _shop = new();
    private readonly HomeSignal _home = new();
    private readonly LeaveGameSignal _leaveGame = new();
    private readonly TryReconnectingAgain _tryReconnectingAgain = new();
    private readonly LeaveGameOverScreenSignal _leaveGameOverScreen = new();
    private readonly RemoveFriendSignal _removeFriend = new();
    private readonly UpdateLotsSignal _updateLots = new();
    private readonly AccountDeletionSignal _accountDeletion = new();

    public void Back(PressBackButtonSignal press)
    {
        switch (press.systemMessageType)
        {
            case Type.TournamentHasEnded:
                signalBus.Fire(_leaveGameOverScreen);
                break;
            case Type.LeaveBattlePassSeason:
                signalBus.Fire(new LeaveBattlePassPopupResultSignal(false));
                break;
        }
        press.Callback?.Invoke();
    }

    public void Green(PressGreenButtonSignal press)
    {
        switch (press.systemMessageType)
        {
            case Type.InstantBuyGold:
                signalBus.Fire(SetShopSectionSignal.BankSection);
                signalBus.Fire(_shop);
                break;
            case Type.InstantBuyChips or Type.InstantBuyPowerDice:
                signalBus.Fire(SetShopSectionSignal.ShopSection);
                signalBus.Fire(_shop);
                break;
            case Type.ChipsAtHome when !contexts.IsActive(ExecutionContext.Lobby):
                signalBus.Fire(_home);
                break;
            case Type.NoInternetConnection:
                signalBus.Fire(_tryReconnectingAgain);
                break;
            case Type.TournamentHasEnded:
                signalBus.Fire(_leaveGameOverScreen);
                break;
            case Type.UpdateLots:
                signalBus.Fire(_updateLots);
                break;
            case Type.LeaveBattlePassSeason:
                signalBus.Fire(new LeaveBattlePassPopupResultSignal(false));
                break;
        }
        press.Callback?.Invoke();
    }

    public void Orange(PressOrangeButtonSignal press)
    {
        switch (press.systemMessageType)
        {
            case Type.LeaveMatch:
                signalBus.Fire(_leaveGame);
                break;
            case Type.RemoveFriend:
                signalBus.Fire(_removeFriend);
                break;
            case Type.ChipsAtHome:
                signalBus.Fire(SetShopSectionSignal.ShopSection);
                signalBus.Fire(_shop);
                break;
            case Type.AccountDeletion:
                signalBus.Fire(_accountDeletion);
                break;
            case Type.LeaveBattlePassSeason:
                signalBus.Fire(new LeaveBattlePassPopupResultSignal(true));
                break;
        }
        press.Callback?.Invoke();
    }
}
