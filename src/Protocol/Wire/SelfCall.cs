using System.Net.Sockets;

namespace Protocol.Wire;

/// <summary>
/// Systems give each caller a port of his own, often from 32768 on. Whoever calls a port there on which nobody listens yet
/// may get that very one: then he has reached himself, and keeps out the server that is about to listen there.
/// </summary>
public static class SelfCall
{
    /// <summary>Notices that a socket has reached itself, and frees its port at once: after an ordinary end the system would keep it for a minute.</summary>
    public static bool IsEnded(Socket connected)
    {
        try
        {
            if (connected.LocalEndPoint is not { } own || !own.Equals(connected.RemoteEndPoint))
                return false;
        }
        catch (SocketException)
        {
            // The other side has hung up already.
            return false;
        }
        connected.LingerState = new LingerOption(enable: true, seconds: 0);
        connected.Dispose();
        return true;
    }
}
