namespace Engine;

/// <summary>A value that others may watch but not set.</summary>
public interface ILive<T>
{
    T Value { get; }
    Observable<T> Changes { get; }
    IDisposable Subscribe(Action<T> hear);
}

/// <summary>
/// A value that tells its observers of every change: the present value inside <c>Subscribe</c>, later ones inside
/// the setter. A change made by an observer waits until everyone has heard the current one, so that all observers
/// hear all values in the same order; <see cref="Value"/> answers the newest at once.
/// </summary>
public sealed class Live<T>(T value = default!) : Observable<T>, ILive<T>
{
    private readonly List<Listener> _listeners = [];
    private readonly Queue<(T Value, long Turn)> _untold = new();
    private T _value = value;
    private long _turn;
    private bool _telling;

    public T Value
    {
        get => _value;
        set
        {
            if (EqualityComparer<T>.Default.Equals(_value, value))
                return;
            _value = value;
            Tell();
        }
    }

    public Observable<T> Changes => this;

    /// <summary>Tells everyone the present value although it may be an equal one.</summary>
    public void Tell()
    {
        _untold.Enqueue((_value, ++_turn));
        if (_telling)
            return;
        _telling = true;
        try
        {
            while (_untold.TryDequeue(out var next))
            {
                foreach (var listener in _listeners.ToArray())
                    if (!listener.Gone && listener.Since < next.Turn)
                        listener.Hear(next.Value);
            }
        }
        finally
        {
            _telling = false;
        }
    }

    public IDisposable Subscribe(Action<T> hear) => ObservableSubscribeExtensions.Subscribe(this, hear);

    public override string ToString() => _value?.ToString() ?? "";

    protected override IDisposable SubscribeCore(Observer<T> observer)
    {
        var listener = new Listener(this, observer, _turn);
        _listeners.Add(listener);
        listener.Hear(_value);
        return listener;
    }

    private sealed class Listener(Live<T> owner, Observer<T> observer, long since) : IDisposable
    {
        /// <summary>The last turn that was over, or on its way, when the observer joined.</summary>
        public readonly long Since = since;
        public bool Gone;

        public void Hear(T value) => observer.OnNext(value);

        public void Dispose()
        {
            Gone = true;
            owner._listeners.Remove(this);
        }
    }
}
