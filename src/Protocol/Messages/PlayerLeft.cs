using Protocol.Wire;

namespace Protocol.Messages;

/// <summary>To the others in a room: somebody is gone for good, or inactive and with his seat kept.</summary>
public sealed record PlayerLeft(int ActorNumber, bool IsInactive) : Notice
{
    internal const byte Number = 8;

    internal override void Write(MessageWriter to)
    {
        to.Byte(Number);
        to.Int(ActorNumber);
        to.Bool(IsInactive);
    }

    internal static PlayerLeft Read(MessageReader from) => new(from.Int(), from.Bool());
}
