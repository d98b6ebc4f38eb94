using System.Net;
using System.Net.NetworkInformation;
using System.Net.Sockets;

namespace Server.Hosting;

/// <summary>This machine's address in its network, which may change while the server runs.</summary>
internal sealed class NetworkAddress
{
    private static readonly TimeSpan _kept = TimeSpan.FromSeconds(10);

    private (string? Address, long At)? _last;

    /// <summary>Null where there is no network.</summary>
    public string? Now()
    {
        if (_last is not var (address, at) || TimeSpan.FromMilliseconds(Environment.TickCount64 - at) > _kept)
            _last = (address = Find(), Environment.TickCount64);
        return address;
    }

    /// <summary>Networks that lead on to others come first: the rest is mostly made up by programs for their own use.</summary>
    private static string? Find()
    {
        try
        {
            return NetworkInterface.GetAllNetworkInterfaces()
                .Where(one => one.OperationalStatus == OperationalStatus.Up && one.NetworkInterfaceType != NetworkInterfaceType.Loopback)
                .Select(one => one.GetIPProperties())
                .OrderByDescending(one => one.GatewayAddresses.Count > 0)
                .SelectMany(one => one.UnicastAddresses)
                .Select(one => one.Address)
                .FirstOrDefault(one => one.AddressFamily == AddressFamily.InterNetwork && !IPAddress.IsLoopback(one))?.ToString();
        }
        catch (NetworkInformationException)
        {
            return null;
        }
    }
}
