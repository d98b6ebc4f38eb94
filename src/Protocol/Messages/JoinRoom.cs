using Protocol.Wire;

namespace Protocol.Messages;

/// <summary>
/// Joins a room by its name, or takes the own seat again. Answered by <see cref="RoomJoined"/> or <see cref="RoomRefused"/>.
/// </summary>
public sealed record JoinRoom(string Name, bool Rejoin) : Request
{
    internal const byte Number = 4;

    internal override void Write(MessageWriter to)
    {
        to.Byte(Number);
        to.Text(Name);
        to.Bool(Rejoin);
    }

    internal static JoinRoom Read(MessageReader from) => new(from.Text(), from.Bool());
}
