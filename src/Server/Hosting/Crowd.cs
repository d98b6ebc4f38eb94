using System.Net;
using System.Net.Sockets;

namespace Server.Hosting;

/// <summary>Keeps count of who comes from where, so that neither one house nor all together can take the server from everybody else.</summary>
internal sealed class Crowd(TimeProvider time)
{
    /// <summary>Connections at one time. A player has one for the game and a few for pictures; behind one address may live a whole school.</summary>
    private const int MostOfOne = 200;

    private const int MostTogether = 10_000;

    /// <summary>What is work for the server: to let somebody in, to answer a form. Each house may ask for so much at once, and then steadily.</summary>
    private const double Burst = 400;
    private const double PerSecond = 10;

    /// <summary>When so many houses are remembered, those are forgotten that could begin anew anyway.</summary>
    private const int MostRemembered = 20_000;

    private readonly Dictionary<IPAddress, House> _houses = [];
    private int _together;

    /// <returns>Why somebody has to stay outside, or null. Whoever comes in also has to <see cref="Leave"/>.</returns>
    public string? Enter(IPAddress? from)
    {
        lock (_houses)
        {
            var house = HouseOf(from);
            if (_together >= MostTogether)
                return "There are too many connections.";
            if (!house.IsHere && house.Guests >= MostOfOne)
                return "There are too many connections from this address.";
            if (!Takes(house))
                return "This address asks for too much.";
            house.Guests++;
            _together++;
            return null;
        }
    }

    public void Leave(IPAddress? from)
    {
        lock (_houses)
        {
            HouseOf(from).Guests--;
            _together--;
        }
    }

    /// <summary>Whether somebody who is inside may ask for some more work.</summary>
    public bool Takes(IPAddress? from)
    {
        lock (_houses)
            return Takes(HouseOf(from));
    }

    private bool Takes(House house)
    {
        house.Left = LeftOf(house);
        house.Counted = time.GetTimestamp();
        if (house.IsHere)
            return true;
        if (house.Left < 1)
            return false;
        house.Left--;
        return true;
    }

    private double LeftOf(House house) => Math.Min(Burst, house.Left + (time.GetElapsedTime(house.Counted).TotalSeconds * PerSecond));

    private House HouseOf(IPAddress? address)
    {
        var name = NameOf(address);
        if (_houses.TryGetValue(name, out var known))
            return known;

        if (_houses.Count >= MostRemembered)
        {
            foreach (var (old, house) in _houses.Where(one => one.Value.Guests == 0 && LeftOf(one.Value) >= Burst).ToArray())
                _houses.Remove(old);
        }

        return _houses[name] = new House { IsHere = ServerProgram.IsHere(address), Left = Burst, Counted = time.GetTimestamp() };
    }

    /// <summary>In the newer kind of network each house has countless addresses, which begin alike.</summary>
    private static IPAddress NameOf(IPAddress? address)
    {
        if (address is null)
            return IPAddress.None;
        if (address.IsIPv4MappedToIPv6)
            return address.MapToIPv4();
        if (address.AddressFamily != AddressFamily.InterNetworkV6)
            return address;
        var bytes = address.GetAddressBytes();
        bytes.AsSpan(8).Clear();
        return new IPAddress(bytes);
    }

    private sealed class House
    {
        /// <summary>This machine. A server that others reach by a detour meets them all here.</summary>
        public required bool IsHere { get; init; }

        public required double Left { get; set; }

        public required long Counted { get; set; }

        public int Guests { get; set; }
    }
}
