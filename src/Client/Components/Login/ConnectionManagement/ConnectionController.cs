namespace Components.ConnectionManagement;

/// <summary>
/// Holds the target, and changes the strategy when the connection breaks or comes back. It hears of every new state
/// before everybody else.
/// </summary>
public sealed class ConnectionController
{
    private readonly IConnectionStrategy _onDisconnected;
    private readonly IConnectionStrategy _whileConnected;
    private IConnectionStrategy? _currentStrategy;
    private ConnectionTargetState _targetState;

    public ConnectionController(INetworkStateAdapter networkState, OnDisconnectedStrategy onDisconnected, StatePersistence whileConnected)
    {
        (_onDisconnected, _whileConnected) = (onDisconnected, whileConnected);
        networkState.StateObservable.Subscribe(FollowState);
    }

    /// <summary>Each assignment takes the next step towards it.</summary>
    public ConnectionTargetState TargetState
    {
        get => _targetState;
        set
        {
            _targetState = value;
            _currentStrategy?.Initiate(value);
        }
    }

    private void FollowState(ConnectionInternalState state)
    {
        if (state.IsDisconnected())
            EnsureCorrectStrategy(_onDisconnected);
        else if (state.IsConnected())
            EnsureCorrectStrategy(_whileConnected);
    }

    private void EnsureCorrectStrategy(IConnectionStrategy strategy)
    {
        if (_currentStrategy == strategy)
            return;
        _currentStrategy?.Deactivate();
        _currentStrategy = strategy;
        strategy.Initiate(_targetState);
    }
}
