using System.Globalization;
using System.Net;
using System.Net.Sockets;
using System.Text.RegularExpressions;
using Protocol.Wire;

namespace Core;

/// <summary>
/// A server on another machine, as it stands in an invitation. Anybody can write one, and the name is shown to the player and
/// dialled if he agrees: so it is a plain name or address and nothing else.
/// </summary>
public sealed partial record ServerAddress
{
    private const int LongestHost = 100;

    private ServerAddress(string host, int port) => (Host, Port) = (host, port);

    /// <summary>In small letters; that of an IPv6 address stands in brackets.</summary>
    public string Host { get; }
    public int Port { get; }

    /// <summary>For players: the port only where it isn't the usual one.</summary>
    public string Name => Port == ServerPorts.Usual ? Host : ToString();

    /// <returns>Null for what isn't one, and for this machine, which has no name that leads others here.</returns>
    public static ServerAddress? Of(string host, int port)
    {
        host = host.ToLowerInvariant();
        // The next port is that of its web pages.
        if (port is < 1 or > 65534 || host.Length > LongestHost || host.Contains('%'))
            return null;
        if (IPAddress.TryParse(host, out var address))
        {
            // Some ways of writing an address hide which one it is.
            var isPlain = address.AddressFamily == AddressFamily.InterNetworkV6 ? host == $"[{address}]" && !address.IsIPv4MappedToIPv6 : host == $"{address}";
            return isPlain && !IPAddress.IsLoopback(address) && !address.Equals(IPAddress.Any) && !address.Equals(IPAddress.IPv6Any) ? new ServerAddress(host, port) : null;
        }
        return HostName().IsMatch(host) && host != "localhost" && !host.EndsWith(".localhost", StringComparison.Ordinal) ? new ServerAddress(host, port) : null;
    }

    /// <inheritdoc cref="Of(string, int)"/>
    public static ServerAddress? Of(IPAddress address, int port)
    {
        if (address.IsIPv4MappedToIPv6)
            address = address.MapToIPv4();
        return Of(address.AddressFamily == AddressFamily.InterNetworkV6 ? $"[{address}]" : $"{address}", port);
    }

    /// <param name="text">"host:port", as <see cref="ToString"/> writes it.</param>
    /// <inheritdoc cref="Of(string, int)"/>
    public static ServerAddress? Read(string text) =>
        text.LastIndexOf(':') is > 0 and var colon && int.TryParse(text[(colon + 1)..], NumberStyles.None, CultureInfo.InvariantCulture, out var port) ? Of(text[..colon], port) : null;

    public override string ToString() => $"{Host}:{Port}";

    /// <summary>Words of letters, digits and hyphens with dots between them. The last one isn't a number, or it would be an address.</summary>
    [GeneratedRegex(@"\A([a-z0-9_]([a-z0-9_-]{0,61}[a-z0-9_])?\.)*(?![0-9]+\z|0x[0-9a-f]*\z)[a-z0-9_]([a-z0-9_-]{0,61}[a-z0-9_])?\z")]
    private static partial Regex HostName();
}
