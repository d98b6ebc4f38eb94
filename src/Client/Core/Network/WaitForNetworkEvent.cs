namespace Core;

/// <summary>Ends at the next message of its kind. What came before doesn't count: begin to wait before you ask.</summary>
public class WaitForNetworkEvent(INetworkEventsHub networkEvents, ResponseKey responseKey) : IActionCommandAsync
{
    public async Task Execute(CancellationToken token)
    {
        token.ThrowIfCancellationRequested();
        var arrival = new TaskCompletionSource();
        Action listener = () => arrival.TrySetResult();
        networkEvents.SetEventListener(responseKey, listener);
        try
        {
            await using var registration = token.Register(() => arrival.TrySetCanceled(token));
            await arrival.Task;
        }
        finally
        {
            networkEvents.RemoveEventListener(responseKey, listener);
        }
    }
}

/// <summary>Waits for the next description of the player.</summary>
public sealed class WaitForInfoCommand(INetworkEventsHub networkEvents)
    : WaitForNetworkEvent(networkEvents, ResponseKey.ForEvent(NetworkCodes.Master.Info));
