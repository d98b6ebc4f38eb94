using Protocol.Wire;

namespace Protocol.Messages;

/// <summary>To the others in a room: somebody took a seat, or came back to the one he had.</summary>
public sealed record PlayerEntered(int ActorNumber, Table Properties) : Notice
{
    internal const byte Number = 7;

    internal override void Write(MessageWriter to)
    {
        to.Byte(Number);
        to.Int(ActorNumber);
        to.Table(Properties);
    }

    internal static PlayerEntered Read(MessageReader from) => new(from.Int(), from.Table());
}
