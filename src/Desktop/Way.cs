using Core;
using Protocol.Wire;

namespace Desktop;

/// <summary>How the client gets to its server: plain on this machine, encrypted to any other.</summary>
internal static class Way
{
    /// <param name="server">Watches over any server but this machine's own.</param>
    public static ClientOptions To(Options options, OwnServer own, KnownServer server)
    {
        var way = new ClientOptions { Host = options.Host ?? "localhost", Port = options.Port };
        if (options.Host == null)
            return way with { Dialer = own, Trouble = () => own.Trouble };
        if (options.IsHere)
            return way;

        var dialer = new TcpDialer { Trusts = server.Trusts };
        return way with
        {
            IsEncrypted = true,
            Dialer = dialer,
            IsAlso = other => dialer.Reached is { } address && other == ServerAddress.Of(address, way.Port),
            Web = new SocketsHttpHandler { SslOptions = ServerProof.Options(way.Host, server.Trusts) },
            Trouble = () => server.IsAnother ? ServerTrouble.AnotherKey : ServerTrouble.None,
            TrustNewKey = server.TrustNewKey,
        };
    }
}
