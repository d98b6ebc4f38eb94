using System.IO.Pipelines;
using System.Net;
using System.Net.Security;
using System.Net.Sockets;

namespace Protocol.Wire;

public sealed class TcpDialer : IDialer
{
    /// <summary>
    /// The fault of a link that the other side has ended before a word was said. So does a server that takes nobody more from an address:
    /// it spends nothing on those who flood it, not even an answer.
    /// </summary>
    public const string TurnedAway = "The server has hung up at once.";

    private volatile IPAddress? _reached;

    /// <summary>
    /// For a server that is just being started, and so is asked until it answers. Says where it is by now, whatever port was
    /// dialled: 0 as long as nobody knows, and null when there is nothing to wait for any more.
    /// </summary>
    public Func<int?>? Awaits { get; init; }

    /// <summary>
    /// Encrypts the connection, and decides whether a server with this digest of its key is the right one. Null for a plain
    /// connection, which a server takes from its own machine only.
    /// </summary>
    public Func<string, bool>? Trusts { get; init; }

    /// <summary>The address behind the name that was dialled last.</summary>
    public IPAddress? Reached => _reached;

    public ILink Dial(string host, int port)
    {
        var link = new NetworkLink(end => Reach(host, port, end), () => Limits.NoticeBytes, hasLastWord: false);
        _ = Task.Run(link.Run);
        return link;
    }

    private async Task<IDuplexPipe> Reach(string host, int port, CancellationToken end)
    {
        if (Awaits == null)
            return await Open(host, port, end);
        while (Awaits() is { } there)
        {
            try
            {
                if (there > 0)
                    return await Open(host, there, end);
            }
            catch (SocketException error) when (error.SocketErrorCode == SocketError.ConnectionRefused)
            {
                // It isn't there yet, or has just gone.
            }
            await Task.Delay(10, end);
        }
        throw new SocketException((int)SocketError.ConnectionRefused);
    }

    private async Task<IDuplexPipe> Open(string host, int port, CancellationToken end)
    {
        var socket = new Socket(SocketType.Stream, ProtocolType.Tcp) { NoDelay = true };
        try
        {
            await socket.ConnectAsync(host, port, end);
            if (SelfCall.IsEnded(socket))
                throw new SocketException((int)SocketError.ConnectionRefused);
            _reached = (socket.RemoteEndPoint as IPEndPoint)?.Address;
            var plain = new NetworkStream(socket, ownsSocket: true);
            if (Trusts is null)
                return new StreamPipe(plain);

            var encrypted = new SslStream(plain);
            await encrypted.AuthenticateAsClientAsync(ServerProof.Options(host, Trusts), end);
            return new StreamPipe(encrypted);
        }
        catch (Exception error) when (error is IOException or SocketException { SocketErrorCode: SocketError.ConnectionReset or SocketError.ConnectionAborted })
        {
            socket.Dispose();
            throw new IOException(TurnedAway, error);
        }
        catch
        {
            socket.Dispose();
            throw;
        }
    }
}
