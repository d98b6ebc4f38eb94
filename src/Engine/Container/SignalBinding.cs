namespace Engine;

/// <summary>What can be said on a signal's line without a look at the signal.</summary>
public abstract class SignalBinding(Bindings bindings)
{
    protected Bindings Bindings { get; } = bindings;

    public string SceneName => Bindings.SceneName;

    /// <summary>Does this at each signal that fits, with objects resolved when it comes.</summary>
    public abstract SignalBinding Does(Action<Container> action);
}

public sealed class SignalBinding<T>(Bindings bindings, Container container) : SignalBinding(bindings)
{
    private readonly List<Func<T, bool>> _filters = [];

    public override SignalBinding Does(Action<Container> action) => Calls((c, _) => action(c));

    /// <summary>Nobody needs to hear this one.</summary>
    public SignalBinding<T> Quiet()
    {
        container.Signals.Declare(typeof(T), quiet: true);
        return this;
    }

    /// <summary>Only signals that fit. Filters are asked before the target is resolved.</summary>
    public SignalBinding<T> When(Func<T, bool> fits)
    {
        _filters.Add(fits);
        return this;
    }

    /// <summary>Calls a method of an object that is resolved when the signal comes.</summary>
    public SignalBinding<T> Calls<TTarget>(Action<TTarget, T> call) => Calls((c, signal) => call(c.Get<TTarget>(), signal));

    /// <summary>Calls a method of an object made for each signal.</summary>
    public SignalBinding<T> CallsNew<TTarget>(Action<TTarget, T> call) => Calls((c, signal) => call(c.Make<TTarget>(), signal));

    /// <summary>Calls a method of an object made for this line when its first signal comes.</summary>
    public SignalBinding<T> CallsOwn<TTarget>(Action<TTarget, T> call) where TTarget : class
    {
        TTarget? own = null;
        return Calls((c, signal) => call(own ??= c.Make<TTarget>(), signal));
    }

    public SignalBinding<T> Calls(Action<Container, T> call)
    {
        // Filters given later on the line belong to the next call.
        var filters = _filters.ToArray();
        Bindings.Subscriptions.Add(c => c.Signals.On<T>(signal =>
        {
            foreach (var fits in filters)
                if (!fits(signal))
                    return;
            call(c, signal);
        }));
        return this;
    }
}
