using Protocol.Wire;

namespace Protocol.Messages;

/// <summary>The last notice of a connection that the server closes, with the reason for the log.</summary>
public sealed record Goodbye(string Reason) : Notice
{
    internal const byte Number = 14;

    internal override void Write(MessageWriter to)
    {
        to.Byte(Number);
        to.Text(Reason);
    }

    internal static Goodbye Read(MessageReader from) => new(from.Text());
}
