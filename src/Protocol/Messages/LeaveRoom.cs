using Protocol.Wire;

namespace Protocol.Messages;

/// <summary>Answered by <see cref="RoomLeft"/>.</summary>
/// <param name="BecomeInactive">The player asks to keep the seat for a return.</param>
public sealed record LeaveRoom(bool BecomeInactive) : Request
{
    internal const byte Number = 6;

    internal override void Write(MessageWriter to)
    {
        to.Byte(Number);
        to.Bool(BecomeInactive);
    }

    internal static LeaveRoom Read(MessageReader from) => new(from.Bool());
}
