using Protocol.Messages;

namespace Protocol.Realtime;

/// <summary>Hears every event of the server.</summary>
public interface IEventWatcher
{
    void EventReceived(ServerEvent received);
}
