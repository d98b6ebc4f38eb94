namespace Components.Lobby;

/// <summary>
/// Shows the popups that show themselves, one at a time and in their order, whenever the player is at home and no
/// tutorial leads him. It goes on until it is cancelled.
/// </summary>
public sealed class HandleQueuedEventsCommand(
    IReadOnlyList<IEventAction> eventActions, IContextManager contexts, ApplicationState applicationState, Clock clock) : IActionCommandAsync
{
    private readonly IEventAction[] _eventActions = [.. eventActions.OrderBy(action => action.Turn)];

    /// <summary>One waits for its turn.</summary>
    public bool HasPopup => _eventActions.Any(action => action.Turn != LobbyTurn.Tutorials && action.IsReady());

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
                        // The one before may have led on to something else, as to a chest that opens.
                        await WaitUntilAtHome(token);
                        await action.Execute(token);
                    }
            }
        }
        finally
        {
            applicationState.LobbyQueuedEventsRunning = false;
        }
    }

    private async Task WaitUntilReady(CancellationToken token)
    {
        using var waits = Token.Link(token);
        try
        {
            await Wait.First(waits.Token, [.. _eventActions.Select(action => action.WaitUntilReady(waits.Token))]);
            await WaitUntilAtHome(waits.Token);
        }
        finally
        {
            waits.Cancel();
        }
    }

    private Task WaitUntilAtHome(CancellationToken token) =>
        clock.Until(() => contexts.IsActive(ExecutionContext.Lobby) && !applicationState.IsTutorialRunning, token);
}
