using Protocol.Messages;

namespace Protocol.Serving;

/// <summary>What the server does with its clients. All calls come from <see cref="PeerListener.Service"/>.</summary>
public interface IPeerHandler
{
    /// <summary>
    /// A client asks something. The first request of a peer is its <see cref="Login"/>, to be answered with
    /// <see cref="LoggedIn"/> or <see cref="LoginRefused"/>; others get here only after the former.
    /// </summary>
    void Received(Peer peer, Request request);

    /// <summary>The connection is over, whoever ended it. Comes once for each peer, also for one that never logged in.</summary>
    void Closed(Peer peer, string reason);
}
