using Protocol.Wire;

namespace Protocol.Messages;

/// <summary>The client is out of its room, because it asked for it or because the server closed the room.</summary>
public sealed record RoomLeft : Notice
{
    internal const byte Number = 6;

    internal override void Write(MessageWriter to) => to.Byte(Number);
}
