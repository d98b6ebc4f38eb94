using Protocol.Lobby;
using Server.Accounts;
using Server.Lobby;

namespace Server.Social;

/// <summary>Tells players under which name others find this server, so that it can stand in their invitations.</summary>
internal sealed class NamedServer(ServerOptions options, AccountBook accounts) : ILobbyNews
{
    public bool IsKept => true;

    public void Tell(Session session, bool isEntering)
    {
        if (!isEntering)
            return;
        var (host, port) = options.ReachedAs?.Invoke() ?? ("", 0);
        session.Tell(new ServerName(host, port, accounts.Mark));
    }
}
