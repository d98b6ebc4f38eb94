using Protocol.Realtime;

namespace Core;

/// <summary>The way out for everything that is numbered in a match: game requests, friend requests and chat messages.</summary>
public interface ICachedSender
{
    /// <param name="id">From <see cref="NetworkRequestFactory.GetNextId"/>, taken right before.</param>
    void RaiseEvent(uint id, byte eventCode, Table eventContent);
}

/// <summary>What gets lost on the way isn't sent again from here: the match's state, asked for afterwards, settles what to do.</summary>
public sealed class RequestQueue(RealtimeClient client, INetworkCommandsIdWatcher idWatcher) : ICachedSender
{
    public void RaiseEvent(uint id, byte eventCode, Table eventContent)
    {
        client.RaiseEvent(eventCode, eventContent);
        idWatcher.LastIdSent = (int)id;
    }
}
