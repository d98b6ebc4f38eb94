using Protocol.Messages;

namespace Protocol.Realtime;

/// <summary>The room that the client is in, as the server last described it.</summary>
public sealed class Room
{
    private readonly SortedList<int, Player> _players = [];

    internal Room(RoomJoined joined)
    {
        Name = joined.Name;
        MaxPlayers = joined.MaxPlayers;
        CustomProperties = joined.Properties;
        foreach (var entry in joined.Players)
            _players[entry.ActorNumber] = new Player(entry, isLocal: entry.ActorNumber == joined.ActorNumber);
        LocalPlayer = Find(joined.ActorNumber) ?? throw new ProtocolException("The client is not among the players of its room.");
    }

    public string Name { get; }

    public int MaxPlayers { get; }

    /// <summary>Everybody with a seat, inactive players included.</summary>
    public int PlayerCount => _players.Count;

    /// <summary>In the order of their actor numbers.</summary>
    public IList<Player> Players => _players.Values;

    public Player LocalPlayer { get; }

    public Table CustomProperties { get; }

    public Player? Find(int actorNumber) => _players.GetValueOrDefault(actorNumber);

    internal Player Enter(PlayerEntered entered)
    {
        if (Find(entered.ActorNumber) is { } returning)
        {
            returning.IsInactive = false;
            returning.CustomProperties = entered.Properties;
            return returning;
        }

        var player = new Player(new(entered.ActorNumber, IsInactive: false, entered.Properties), isLocal: false);
        _players.Add(player.ActorNumber, player);
        return player;
    }

    internal void Leave(Player player, bool isInactive)
    {
        player.IsInactive = isInactive;
        if (!isInactive)
            _players.Remove(player.ActorNumber);
    }
}
