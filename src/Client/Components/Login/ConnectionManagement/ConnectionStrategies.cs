namespace Components.ConnectionManagement;

/// <summary>When the next step towards the target is taken.</summary>
public interface IConnectionStrategy
{
    void Initiate(ConnectionTargetState target);
    void Deactivate();
}

/// <summary>Takes the first step at once; when the others come, each strategy says itself.</summary>
public abstract class BaseStrategy(ConnectionTransitions connectionTransitions, INetworkStateAdapter networkState) : IConnectionStrategy
{
    private ConnectionTargetState _targetState;
    private IDisposable? _subscription;

    public void Initiate(ConnectionTargetState target)
    {
        _targetState = target;
        _subscription ??= CreateSubscription();
        TryMakingTransition();
    }

    public void Deactivate()
    {
        _subscription?.Dispose();
        _subscription = null;
    }

    protected INetworkStateAdapter NetworkState => networkState;

    protected abstract IDisposable CreateSubscription();

    protected void TryMakingTransition() => connectionTransitions.MakeTransition(networkState.State, _targetState);
}

/// <summary>While connected: at every new state.</summary>
public sealed class StatePersistence(ConnectionTransitions connectionTransitions, INetworkStateAdapter networkState)
    : BaseStrategy(connectionTransitions, networkState)
{
    // The first value is the present state, from which the first step is taken anyway.
    protected override IDisposable CreateSubscription() => NetworkState.StateObservable.Skip(1).Subscribe(_ => TryMakingTransition());
}

/// <summary>While disconnected: again and again, more often when a match waits.</summary>
public sealed class OnDisconnectedStrategy(
    ConnectionTransitions connectionTransitions,
    INetworkStateAdapter networkState,
    ApplicationState applicationState,
    Clock clock)
    : BaseStrategy(connectionTransitions, networkState)
{
    private const double SecondsBetweenActions = 3;
    private const double SecondsBetweenActionsInGame = 1;

    protected override IDisposable CreateSubscription() => clock
        .Every(applicationState.IsGameRunning ? SecondsBetweenActionsInGame : SecondsBetweenActions)
        .Subscribe(_ => TryMakingTransition());
}
