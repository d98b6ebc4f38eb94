using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using Server.Web;

namespace Server.Hosting;

/// <summary>Remembers under which address each connection reached the server, since the client finds the pictures there too.</summary>
/// <param name="publicHost">The name to tell everybody instead, for a server that others reach by a detour.</param>
internal sealed class ClientRoads(string? publicHost, Func<int> webPort)
{
    private readonly ConcurrentDictionary<string, string> _hosts = new();

    public void Open(string client, EndPoint? server) => _hosts[client] = publicHost ?? Host(server);

    public void Close(string client) => _hosts.TryRemove(client, out _);

    public string Assets(string client) => $"http://{_hosts.GetValueOrDefault(client, publicHost ?? "localhost")}:{webPort()}{WebBackEnd.Assets}";

    private static string Host(EndPoint? server)
    {
        if (server is not IPEndPoint { Address: var address })
            return "localhost";
        if (address.IsIPv4MappedToIPv6)
            address = address.MapToIPv4();
        return address.AddressFamily == AddressFamily.InterNetworkV6 ? $"[{address}]" : address.ToString();
    }
}
