using Protocol.Wire;

namespace Protocol.Messages;

/// <summary>
/// Joins any room with these properties, this number of seats and a lobby entry that passes the filter (the text of a
/// <see cref="RoomFilter"/>). Answered by <see cref="RoomJoined"/> or <see cref="RoomRefused"/>.
/// </summary>
public sealed record JoinRandomRoom(Table ExpectedProperties, byte ExpectedMaxPlayers, string Filter) : Request
{
    internal const byte Number = 5;

    internal override void Write(MessageWriter to)
    {
        to.Byte(Number);
        to.Table(ExpectedProperties);
        to.Byte(ExpectedMaxPlayers);
        to.Text(Filter);
    }

    internal static JoinRandomRoom Read(MessageReader from) => new(from.Table(), from.Byte(), from.Text());
}
