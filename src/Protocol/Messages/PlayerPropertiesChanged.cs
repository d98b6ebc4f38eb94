using Protocol.Wire;

namespace Protocol.Messages;

/// <summary>To everybody in a room: the changed properties of one player. A null takes the property away.</summary>
public sealed record PlayerPropertiesChanged(int ActorNumber, Table Changed) : Notice
{
    internal const byte Number = 9;

    internal override void Write(MessageWriter to)
    {
        to.Byte(Number);
        to.Int(ActorNumber);
        to.Table(Changed);
    }

    internal static PlayerPropertiesChanged Read(MessageReader from) => new(from.Int(), from.Table());
}
