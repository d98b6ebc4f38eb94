namespace Components.Lobby;

/// <summary>
/// Shows the popups that show themselves, one at a time and in their order, whenever the player is at home and no
/// tutorial leads him. It goes on until it is cancelled.
/// </summary>
public sealed class HandleQueuedEventsCommand(
    IReadOnlyList<IEventAction> eventActions, IContextManager contexts, SceneTransitionController scenes, ApplicationState applicationState, Clock clock) : IActionCommandAsync
{
    /// <summary>Seconds between two popups: what the first has brought may have one of its own, which then comes first.</summary>
    private const double Rest = 0.3;

    private readonly IEventAction[] _eventActions = [.. eventActions.OrderBy(action => action.Turn)];

    /// <summary>One waits for its turn.</summary>
    public bool HasPopup => _eventActions.Any(action => action.Turn != LobbyTurn.Tutorials && action.IsReady());

    /// <summary>His match goes on without him, or has ended.</summary>
    public bool HasNewsOfMatch => _eventActions.Any(action => action.Turn is LobbyTurn.MissedMatch or LobbyTurn.WaitingMatch && action.IsReady());

    public async Task Execute(CancellationToken token)
    {
        applicationState.LobbyQueuedEventsRunning = true;
        try
        {
            while (true)
            {
                await WaitUntilReady(token);
                foreach (var action in _eventActions)
                    if (action.IsReady())
                    {
                        await UntilLobbyIsFree(token);
                        // What the host leads him to may be a chest.
                        applicationState.IsLobbyPopupOpen = action.Turn != LobbyTurn.Tutorials;
                        await action.Execute(token);
                        applicationState.IsLobbyPopupOpen = false;
                        await clock.Seconds(Rest, token);
                    }
            }
        }
        finally
        {
            applicationState.LobbyQueuedEventsRunning = applicationState.IsLobbyPopupOpen = false;
        }
    }

    /// <summary>
    /// A gift that the last popup has brought may lie over the lobby, which takes itself for free when that popup is gone. So it does
    /// while an invitation only begins to appear, and a friend waits half a minute. The settings lie over it, too, and a chest that fades
    /// would stay behind the next popup.
    /// </summary>
    private Task UntilLobbyIsFree(CancellationToken token) =>
        clock.Until(() => contexts.IsActive(ExecutionContext.Lobby) && !contexts.IsActive(ExecutionContext.Settings) && !applicationState.IsTutorialRunning
            && !scenes.IsInSight(SceneNames.Popup_ShopRewards) && !scenes.IsInSight(SceneNames.ChestOpening) && !scenes.IsInSight(SceneNames.GameInvitation), token);

    private async Task WaitUntilReady(CancellationToken token)
    {
        using var waits = Token.Link(token);
        try
        {
            await Wait.First(waits.Token, [.. _eventActions.Select(action => action.WaitUntilReady(waits.Token))]);
            await UntilLobbyIsFree(waits.Token);
        }
        finally
        {
            waits.Cancel();
        }
    }
}
