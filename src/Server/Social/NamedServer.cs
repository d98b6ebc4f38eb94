using Protocol.Lobby;
using Server.Lobby;

namespace Server.Social;

/// <summary>Tells players under which name others find this server, so that it can stand in their invitations.</summary>
internal sealed class NamedServer(ServerOptions options) : ILobbyNews
{
    public bool IsKept => true;

    public void Tell(Session session, bool isEntering)
    {
        if (isEntering && options.ReachedAs?.Invoke() is var (host, port))
            session.Tell(new ServerName(host, port));
    }
}
