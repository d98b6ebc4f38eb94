using Protocol.Wire;

namespace Protocol.Messages;

/// <summary>The client is in a room, which was made for it (<paramref name="Created"/>) or was there already.</summary>
/// <param name="ActorNumber">The client's own number; it stays the same when a player comes back to the seat.</param>
/// <param name="Players">Everybody with a seat, the client included, in the order of their numbers.</param>
public sealed record RoomJoined(
    string Name, bool Created, byte MaxPlayers, int ActorNumber, Table Properties, PlayerEntry[] Players) : Notice
{
    internal const byte Number = 4;

    internal override void Write(MessageWriter to)
    {
        to.Byte(Number);
        to.Text(Name);
        to.Bool(Created);
        to.Byte(MaxPlayers);
        to.Int(ActorNumber);
        to.Table(Properties);
        to.Array(Players, static (to, player) => player.Write(to));
    }

    internal static RoomJoined Read(MessageReader from) => new(
        from.Text(), from.Bool(), from.Byte(), from.Int(), from.Table(), from.Array(PlayerEntry.LeastBytes, PlayerEntry.Read));
}
