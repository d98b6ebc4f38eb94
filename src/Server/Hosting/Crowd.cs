using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;

namespace Server.Hosting;

/// <summary>Counts the connections, so that neither one house nor all together can take the server from everybody else.</summary>
internal sealed class Crowd
{
    /// <summary>A player has one for the game and a few for pictures. Behind one address may live a whole school.</summary>
    private const int MostOfOne = 200;

    private const int MostTogether = 4000;

    private readonly ConcurrentDictionary<IPAddress, int> _houses = new();
    private int _together;

    /// <returns>Why somebody has to stay outside, or null. Whoever comes in also has to <see cref="Leave"/>.</returns>
    public string? Enter(IPAddress? from)
    {
        var house = House(from);
        var others = _houses.AddOrUpdate(house, 1, static (_, count) => count + 1) - 1;
        var refusal = Interlocked.Increment(ref _together) > MostTogether ? "There are too many connections."
            : others >= MostOfOne && !IPAddress.IsLoopback(house) ? "There are too many connections from this address."
            : null;
        if (refusal is not null)
            Leave(from);
        return refusal;
    }

    public void Leave(IPAddress? from)
    {
        var house = House(from);
        Interlocked.Decrement(ref _together);
        if (_houses.AddOrUpdate(house, 0, static (_, count) => count - 1) == 0)
            _houses.TryRemove(KeyValuePair.Create(house, 0));
    }

    /// <summary>In the newer kind of network each house has countless addresses, which begin alike.</summary>
    private static IPAddress House(IPAddress? address)
    {
        if (address is null)
            return IPAddress.None;
        if (address.IsIPv4MappedToIPv6)
            return address.MapToIPv4();
        if (address.AddressFamily != AddressFamily.InterNetworkV6 || IPAddress.IsLoopback(address))
            return address;
        var bytes = address.GetAddressBytes();
        bytes.AsSpan(8).Clear();
        return new IPAddress(bytes);
    }
}
