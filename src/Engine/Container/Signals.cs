using System.Runtime.ExceptionServices;

namespace Engine;

/// <summary>A signal that tells the log what it is about.</summary>
public interface IAbout
{
    string About { get; }
}

/// <summary>
/// The signals of one container. A fired signal goes to the nearest container, upwards, that declares exactly its
/// type, and there to all listeners, inside the call, in the order in which they subscribed.
/// </summary>
public sealed class Signals(string name, Signals? parent, Log log)
{
    private readonly Dictionary<Type, Channel> _channels = [];

    public void Declare(Type type, bool quiet = false)
    {
        if (_channels.TryGetValue(type, out var known))
            known.Quiet |= quiet;
        else
            _channels.Add(type, new Channel(type, quiet));
    }

    public void Fire<T>() where T : new() => Fire(new T());

    /// <summary>If listeners throw, the others still hear the signal; then the first error reaches the caller.</summary>
    public void Fire(object signal)
    {
        var channel = Find(signal.GetType());
        if (log.TellsAll)
        {
            var about = signal is IAbout { About: var subject } ? $" '{subject}'" : "";
            log.Debug($"{channel.Type}{about}{(channel.Listeners.Count == 0 && !channel.Quiet ? ", which nobody hears" : "")}");
        }
        ExceptionDispatchInfo? first = null;
        foreach (var listener in channel.Listeners.ToArray())
        {
            if (listener.Gone)
                continue;
            try
            {
                listener.Hear(signal);
            }
            catch (Exception error)
            {
                if (first == null)
                    first = ExceptionDispatchInfo.Capture(error);
                else
                    log.Error($"Failed: another listener of {channel.Type.Name}", error);
            }
        }
        first?.Throw();
    }

    public IDisposable On<T>(Action<T> hear) => On(typeof(T), signal => hear((T)signal));

    public IDisposable On(Type type, Action<object> hear)
    {
        var channel = Find(type);
        var listener = new Listener(channel, hear);
        channel.Listeners.Add(listener);
        return listener;
    }

    /// <summary>Ends inside the <see cref="Fire(object)"/> of the first signal that fits.</summary>
    public async Task<T> Next<T>(Func<T, bool>? fits, CancellationToken token)
    {
        token.ThrowIfCancellationRequested();
        var done = new TaskCompletionSource<T>();
        using var listening = On<T>(signal =>
        {
            if (fits == null || fits(signal))
                done.TrySetResult(signal);
        });
        await using var registration = token.Register(() => done.TrySetCanceled(token));
        return await done.Task;
    }

    private Channel Find(Type type)
    {
        for (var at = this; at != null; at = at.Parent)
            if (at._channels.TryGetValue(type, out var channel))
                return channel;
        throw new InvalidOperationException($"The signal {type.Name} is declared neither in '{name}' nor above it.");
    }

    private Signals? Parent => parent;

    private sealed class Channel(Type type, bool quiet)
    {
        public readonly Type Type = type;
        public readonly List<Listener> Listeners = [];
        public bool Quiet = quiet;
    }

    private sealed class Listener(Channel channel, Action<object> hear) : IDisposable
    {
        public bool Gone;

        public void Hear(object signal) => hear(signal);

        public void Dispose()
        {
            Gone = true;
            channel.Listeners.Remove(this);
        }
    }
}
