using System.IO.Pipelines;
using System.Net.Sockets;

namespace Protocol.Wire;

public sealed class TcpDialer : IDialer
{
    public ILink Dial(string host, int port)
    {
        var link = new NetworkLink(end => Open(host, port, end), Limits.NoticeBytes, hasLastWord: false);
        _ = Task.Run(link.Run);
        return link;
    }

    private static async Task<IDuplexPipe> Open(string host, int port, CancellationToken end)
    {
        var socket = new Socket(SocketType.Stream, ProtocolType.Tcp) { NoDelay = true };
        try
        {
            await socket.ConnectAsync(host, port, end);
            return new StreamPipe(new NetworkStream(socket, ownsSocket: true));
        }
        catch
        {
            socket.Dispose();
            throw;
        }
    }
}
