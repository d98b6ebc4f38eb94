using Protocol.Messages;
using Protocol.Realtime;

namespace Core;

/// <summary>For developers: writes down what the server sends while it is told to.</summary>
public sealed class NetworkCommandsAccumulator : IEventWatcher
{
    public NetworkCommandsAccumulator(RealtimeClient client) => client.Register(this);

    public bool IsAccumulating { get; set; }
    public List<ServerEvent> Events { get; } = [];

    public void EventReceived(ServerEvent received)
    {
        if (IsAccumulating)
            Events.Add(received);
    }
}

/// <summary>For developers: lets everything written down happen once more.</summary>
public sealed class NetworkCommandsPlayback(ServerResponseCache cache, NetworkCommandsAccumulator accumulator)
{
    public void PlaybackAccumulatedEvents()
    {
        foreach (var received in accumulator.Events.ToArray())
            cache.EventReceived(received);
    }
}
