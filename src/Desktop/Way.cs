using System.Net;
using System.Net.Sockets;
using Core;
using Protocol.Wire;

namespace Desktop;

/// <summary>How the client gets to its server: plain on this machine, encrypted to any other.</summary>
internal static class Way
{
    /// <param name="server">Watches over any server but this machine's own.</param>
    public static ClientOptions To(Options options, OwnServer own, KnownServer server)
    {
        // The name "localhost" has two addresses, and at the other one any user's program may listen.
        var way = new ClientOptions
        {
            Host = options.Host ?? "127.0.0.1",
            Port = () => options.Port,
            IsAlso = LeadsHere,
            // A proxy would look for this machine's server on its own, and read the keys to accounts. The way to any other is that of the game's connection, which takes none.
            Web = new SocketsHttpHandler { UseProxy = false },
        };
        if (options.Host == null)
            return way with { Port = () => own.Port, Dialer = own, Trouble = () => own.Trouble, RenewServer = own.Renew };
        if (options.IsHere)
            return way;

        var dialer = new TcpDialer { Trusts = server.Trusts };
        return way with
        {
            IsEncrypted = true,
            Dialer = dialer,
            IsAlso = other => dialer.Reached is { } address && other == ServerAddress.Of(address, options.Port),
            Web = new SocketsHttpHandler { UseProxy = false, SslOptions = ServerProof.Options(way.Host, server.Trusts) },
            Trouble = () => server.IsAnother ? ServerTrouble.AnotherKey : ServerTrouble.None,
            TrustNewKey = server.TrustNewKey,
        };
    }

    /// <summary>Whether others find this user's own server there. Only a machine's own addresses can be taken by its programs.</summary>
    public static bool LeadsHere(ServerAddress server)
    {
        if (server.Port != Options.OwnPort || !IPAddress.TryParse(server.Host.Trim('[', ']'), out var address))
            return false;
        try
        {
            using var socket = new Socket(address.AddressFamily, SocketType.Dgram, ProtocolType.Udp);
            socket.Bind(new IPEndPoint(address, 0));
            return true;
        }
        catch (SocketException)
        {
            return false;
        }
    }
}
