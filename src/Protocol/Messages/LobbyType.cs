namespace Protocol.Messages;

public enum LobbyType : byte
{
    /// <summary>Rooms are found by equal properties alone.</summary>
    Default = 0,

    /// <summary>Rooms are found by a filter over their lobby properties; see <see cref="RoomFilter"/>.</summary>
    Sql = 2,
}
