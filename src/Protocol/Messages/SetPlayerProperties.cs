using Protocol.Wire;

namespace Protocol.Messages;

/// <summary>Changes the sender's own properties. Everybody in the room hears of it by <see cref="PlayerPropertiesChanged"/>.</summary>
public sealed record SetPlayerProperties(Table Changed) : Request
{
    internal const byte Number = 7;

    internal override void Write(MessageWriter to)
    {
        to.Byte(Number);
        to.Table(Changed);
    }

    internal static SetPlayerProperties Read(MessageReader from) => new(from.Table());
}
