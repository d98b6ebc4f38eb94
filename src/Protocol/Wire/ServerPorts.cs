using System.Net;
using System.Net.NetworkInformation;
using System.Net.Sockets;

namespace Protocol.Wire;

/// <summary>A server has two ports: this one for the game, and the next one for the web.</summary>
public static class ServerPorts
{
    public const int Usual = 4530;

    private static readonly TimeSpan _patience = TimeSpan.FromSeconds(1);

    public static int WebOf(int port) => port + 1;

    /// <summary>Whether a server can have it. Some systems would give it to two programs, to each at another address.</summary>
    public static bool IsFree(int port) => IsGiven(port) && !IsTaken(port);

    /// <summary>Whether a program of this machine listens there. Windows takes seconds to refuse a connection; elsewhere it is the list of all ports that takes long.</summary>
    public static bool IsTaken(int port)
    {
        if (OperatingSystem.IsWindows())
            return IPGlobalProperties.GetIPGlobalProperties().GetActiveTcpListeners().Any(l => l.Port == port);
        using var socket = new Socket(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp);
        using var ended = new ManualResetEventSlim();
        // An exception each time would take longer than all the rest.
        using var attempt = new SocketAsyncEventArgs { RemoteEndPoint = new IPEndPoint(IPAddress.Loopback, port) };
        attempt.Completed += (_, _) => ended.Set();
        if (socket.ConnectAsync(attempt) && !ended.Wait(_patience))
        {
            // Somebody has the port and takes no calls. The system would wait for him for two minutes.
            socket.Dispose();
            ended.Wait();
            return true;
        }
        return attempt.SocketError == SocketError.Success && !SelfCall.IsEnded(socket);
    }

    /// <summary>Windows keeps ports for itself, hundreds in a row, and others do so with the lowest ones.</summary>
    private static bool IsGiven(int port)
    {
        using var socket = new Socket(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp);
        try
        {
            socket.Bind(new IPEndPoint(IPAddress.Loopback, port));
            return true;
        }
        catch (SocketException)
        {
            return false;
        }
    }
}
