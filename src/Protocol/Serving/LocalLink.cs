using System.Buffers;
using System.Diagnostics.CodeAnalysis;
using Protocol.Wire;

namespace Protocol.Serving;

/// <summary>
/// A link inside one process, for two loops that run on one thread. What is sent goes through the same frames as on a
/// network, so the two ends share no object.
/// </summary>
internal sealed class LocalLink : ILink
{
    private readonly Queue<byte[]> _arrived = [];
    private readonly LocalNetwork _network;
    private readonly int _longestMessage;
    private bool _isClosedToMore;
    private LocalLink _other;

    private LocalLink(LocalNetwork network, int longestMessage)
    {
        _network = network;
        _longestMessage = longestMessage;
        _other = this;
    }

    public LinkState State { get; private set; } = LinkState.Open;

    public string? Fault { get; private set; }

    public Action? Stirred { get; set; }

    public Func<int, bool>? Admits { get; set; }

    public int Waiting => _arrived.Count;

    /// <summary>Makes both ends of a link.</summary>
    public static (LocalLink Client, LocalLink Server) Pair(LocalNetwork network)
    {
        var client = new LocalLink(network, Limits.NoticeBytes);
        var server = new LocalLink(network, Limits.RequestBytes);
        (client._other, server._other) = (server, client);
        return (client, server);
    }

    public bool TryTake([NotNullWhen(true)] out byte[]? message) => _arrived.TryDequeue(out message);

    public void Send(byte[] message)
    {
        if (State == LinkState.Open)
            _network.Carry(() => _other.Receive(message));
    }

    public void Close()
    {
        if (State == LinkState.Closed)
            return;

        State = LinkState.Closed;
        _network.Carry(() => _other.End("The other side closed the connection."));
    }

    /// <summary>Both ends learn that the connection broke.</summary>
    public void Break()
    {
        End("The connection broke.");
        _other.End("The connection broke.");
    }

    private void End(string fault)
    {
        if (State == LinkState.Closed)
            return;

        State = LinkState.Closed;
        Fault = fault;
        Stirred?.Invoke();
    }

    private void Receive(byte[] sent)
    {
        if (State == LinkState.Closed)
            return;

        var wire = new ArrayBufferWriter<byte>();
        Frame.Write(wire, sent);
        var bytes = new ReadOnlySequence<byte>(wire.WrittenMemory);
        try
        {
            while (Frame.TryTake(ref bytes, _longestMessage, out var message))
            {
                _isClosedToMore |= Admits?.Invoke(message.Length) == false;
                if (!_isClosedToMore)
                    _arrived.Enqueue(message);
                Stirred?.Invoke();
            }
        }
        catch (ProtocolException error)
        {
            End(error.Message);
            _other.End(error.Message);
        }
    }
}
