namespace Core;

/// <summary>
/// Joins a view to a model. It subscribes when it is initialised, puts every subscription into
/// <see cref="disposables"/>, and loses them all together when its scene goes.
/// </summary>
public abstract class DisposablePresenter(Signals? signalBus = null) : IDisposable
{
    protected readonly CompositeDisposable disposables = [];
    protected readonly Signals? signalBus = signalBus;

    /// <summary>Drops all subscriptions. New ones may follow.</summary>
    public virtual void Dispose() => disposables.Clear();

    protected virtual void SubscribeToSignal<T>(Action listener) => SubscribeToSignal<T>(_ => listener());

    protected virtual void SubscribeToSignal<T>(Action<T> listener)
    {
        var bus = signalBus ?? throw new NullReferenceException($"{GetType().FullName} was made without the signal bus.");
        disposables.Add(bus.On(listener));
    }
}
