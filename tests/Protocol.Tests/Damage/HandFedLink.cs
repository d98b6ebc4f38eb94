using System.Diagnostics.CodeAnalysis;
using Protocol.Wire;

namespace Protocol.Tests.Damage;

/// <summary>One end of a link whose other end is the test: it puts any bytes in, and counts what comes out.</summary>
internal sealed class HandFedLink : ILink, IDialer
{
    private readonly Queue<byte[]> _waiting = [];

    public LinkState State { get; private set; } = LinkState.Open;

    public string? Fault => null;

    public Action? Stirred { get; set; }

    public int Waiting => _waiting.Count;

    public void Feed(byte[] message)
    {
        _waiting.Enqueue(message);
        Stirred?.Invoke();
    }

    public bool TryTake([NotNullWhen(true)] out byte[]? message) => _waiting.TryDequeue(out message);

    public void Send(byte[] message)
    {
    }

    public void Close() => State = LinkState.Closed;

    /// <summary>A new connection begins on the same line.</summary>
    public ILink Dial(string host, int port)
    {
        _waiting.Clear();
        State = LinkState.Open;
        return this;
    }
}
