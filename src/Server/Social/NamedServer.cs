using Protocol.Lobby;
using Server.Accounts;
using Server.Lobby;
using Server.Loop;

namespace Server.Social;

/// <summary>Tells players under which name others find this server, so that it can stand in their invitations. A machine may get another address while they play.</summary>
internal sealed class NamedServer : ILobbyNews
{
    private static readonly TimeSpan _betweenLooks = TimeSpan.FromSeconds(15);

    private readonly ServerOptions _options;
    private readonly AccountBook _accounts;
    private readonly OnlinePlayers _players;
    private readonly ServerLoop _loop;

    public NamedServer(ServerOptions options, AccountBook accounts, OnlinePlayers players, ServerLoop loop)
    {
        (_options, _accounts, _players, _loop) = (options, accounts, players, loop);
        if (options.ReachedAs != null)
            Watch(Name());
    }

    public bool IsKept => true;

    public void Tell(Session session, bool isEntering)
    {
        if (isEntering)
            session.Tell(Name());
    }

    private ServerName Name()
    {
        var (host, port) = _options.ReachedAs?.Invoke() ?? ("", 0);
        return new ServerName(host, port, _accounts.Mark);
    }

    private void Watch(ServerName known) => _loop.After(_betweenLooks, () =>
    {
        var now = Name();
        if (now != known)
            _players.Tell(now);
        Watch(now);
    });
}
