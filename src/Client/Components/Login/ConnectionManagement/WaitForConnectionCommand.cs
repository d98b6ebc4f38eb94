namespace Components.ConnectionManagement;

/// <summary>Ends when the client is in this state; at once if it is already.</summary>
public sealed class WaitForConnectionCommand(INetworkStateAdapter networkState) : IActionCommandAsync<ConnectionInternalState>
{
    public Task Execute(ConnectionInternalState state, CancellationToken token) =>
        networkState.StateObservable.FirstAsync(now => now == state, token);
}
