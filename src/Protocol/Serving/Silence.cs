using System.Diagnostics.CodeAnalysis;
using Protocol.Wire;

namespace Protocol.Serving;

/// <summary>For a client that is alone: its server is looked for and never answers.</summary>
public sealed class Silence : IDialer, ILink
{
    public LinkState State => LinkState.Opening;
    public string? Fault => null;
    public Action? Stirred { get; set; }
    public int Waiting => 0;

    public ILink Dial(string host, int port) => this;

    public bool TryTake([NotNullWhen(true)] out byte[]? message)
    {
        message = null;
        return false;
    }

    public void Send(byte[] message) { }
    public void Close() { }
}
