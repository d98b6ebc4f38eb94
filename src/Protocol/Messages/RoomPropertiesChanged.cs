using Protocol.Wire;

namespace Protocol.Messages;

/// <summary>To everybody in a room: its changed properties. A null takes the property away.</summary>
public sealed record RoomPropertiesChanged(Table Changed) : Notice
{
    internal const byte Number = 10;

    internal override void Write(MessageWriter to)
    {
        to.Byte(Number);
        to.Table(Changed);
    }

    internal static RoomPropertiesChanged Read(MessageReader from) => new(from.Table());
}
