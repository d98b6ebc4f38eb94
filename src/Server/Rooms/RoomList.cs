using Protocol;
using Protocol.Messages;
using Server.Accounts;
using Server.Lobby;
using Server.Matches;

namespace Server.Rooms;

/// <summary>All rooms, and the ways into them.</summary>
public sealed class RoomList(AccountBook accounts, Seats seats, IReferees referees)
{
    private const int LongestName = 64;

    /// <summary>Properties by which a room can be looked for; each is compared with every room.</summary>
    private const int MostWishes = 8;

    private readonly OrderedDictionary<string, Room> _rooms = [];

    public int Count => _rooms.Count;

    /// <returns>Why there is no room, or null.</returns>
    public RoomRefused? Create(Session session, CreateRoom wish)
    {
        // A friend accepts an invitation to one room and its bet. By a name that can be used again he could be led to another.
        var isForFriend = wish.Options.CustomProperties[NetworkCodes.RoomCreation.VsFriend] is true;
        var name = isForFriend || wish.Name is null ? Guid.NewGuid().ToString("N") : wish.Name;
        if (name.Length > LongestName || _rooms.ContainsKey(name))
            return Refuse("The name of the room is taken.");
        if (wish.Options.MaxPlayers is not (1 or 2) || !wish.Options.Plugins.Contains(NetworkCodes.GameName))
            return Refuse("There is no such game.");

        if (OfferSeat(session) is { } offer)
            return offer;

        var (refusal, properties) = referees.Terms(wish.Options.CustomProperties, wish.Options.MaxPlayers, session.PlayerId);
        if (refusal is not null)
            return Refuse(refusal);

        GiveUpSeat(session.PlayerId);
        // Two who looked for company at the same moment have both found nobody: the second is led to the first.
        if (wish.Name is null && properties[NetworkCodes.RoomCreation.VsFriend] is false
            && _rooms.Values.FirstOrDefault(other => other.Welcomes(session.PlayerId) && other.IsLike(wish.Options.MaxPlayers, properties)) is { } waiting)
        {
            Join(session, waiting, created: false);
            return null;
        }

        var room = new Room(name, wish.Options.MaxPlayers, properties, referees, Freed);
        _rooms.Add(name, room);
        Join(session, room, created: true);
        return null;
    }

    /// <inheritdoc cref="Create"/>
    public RoomRefused? JoinRandom(Session session, JoinRandomRoom wish)
    {
        var filter = RoomFilter.Parse(wish.Filter);
        if (wish.ExpectedProperties.Count > MostWishes)
            return Refuse("There is no such game.");
        if (OfferSeat(session) is { } offer)
            return offer;
        if (_rooms.Values.FirstOrDefault(room => room.Welcomes(session.PlayerId) && room.Fits(wish, filter)) is not { } room)
            return Refuse("Nobody is waiting for such a game.");
        return JoinIfAllowed(session, room);
    }

    /// <inheritdoc cref="Create"/>
    public RoomRefused? Join(Session session, JoinRoom wish)
    {
        var seat = seats.Of(session.PlayerId);
        if (seat?.Room.Name == wish.Name)
        {
            if (!wish.Rejoin && !seat.Room.Awaits(session.PlayerId))
                return new RoomRefused(ReturnCodes.StillInactiveMember, "The player still has a seat in the room.");
            // What is left of it is a result, and perhaps another match for another stake.
            if (seat is { IsForgotten: true, Room.Referee.IsPlaying: false })
                return Refuse("The match is over by now.");
            seat.Room.Return(seat, session);
            // What has ended meanwhile he sees at the table.
            if (!seat.Room.Referee.IsPlaying && accounts.Get(session.PlayerId).MissedMatch is not null)
                accounts.Change(session.PlayerId, player => player with { MissedMatch = null });
            return null;
        }

        if (wish.Rejoin)
            return Refuse("The player has no seat in the room any more.");
        if (OfferSeat(session) is { } offer)
            return offer;
        if (_rooms.GetValueOrDefault(wish.Name) is not { } room || !room.Welcomes(session.PlayerId))
            return Refuse("The room is full or gone.");
        return JoinIfAllowed(session, room);
    }

    /// <summary>The name of the room in which a match runs without a player who comes to the lobby; else null.</summary>
    public string? FindWaitingMatch(int playerId)
    {
        if (seats.Awaiting(playerId) is not { } seat)
            return null;
        seat.IsForgotten = true;
        return seat.Room.Name;
    }

    /// <summary>A player whose connection is over keeps his seat for as long as the referee lets him.</summary>
    public void Drop(Session session)
    {
        if (session.Seat is not { } seat)
            return;
        session.Seat = null;
        seat.Room.Drop(seat);
    }

    /// <summary>A player who goes on to something else gives up the seat he may still have.</summary>
    public void GiveUpSeat(int playerId)
    {
        if (seats.Of(playerId) is { } seat)
            seat.Room.Leave(seat);
    }

    /// <summary>
    /// Whoever looks for a match while he is still playing one is led back to it, whatever he has chosen: his stake would be
    /// lost there unseen. He is told once; asking again gets him another.
    /// </summary>
    private RoomRefused? OfferSeat(Session session)
    {
        if (seats.Awaiting(session.PlayerId) is not { IsOffered: false } seat)
            return null;
        seat.IsOffered = seat.IsForgotten = true;
        return new RoomRefused(ReturnCodes.StillInactiveMember, "The player still has a seat at a match.");
    }

    private static RoomRefused Refuse(string why) => new(ReturnCodes.Refused, why);

    /// <summary>What is asked of the one who opens a room is asked of whoever joins it, too.</summary>
    private RoomRefused? JoinIfAllowed(Session session, Room room)
    {
        if (referees.Terms(room.Properties, room.MaxPlayers, session.PlayerId).Refusal is { } refusal)
            return Refuse(refusal);

        GiveUpSeat(session.PlayerId);
        Join(session, room, created: false);
        return null;
    }

    private void Join(Session session, Room room, bool created)
    {
        room.Join(session, Describe, created);
        if (session.Seat is { } seat)
            seats.Take(seat);

        Table Describe()
        {
            var player = accounts.Get(session.PlayerId);
            return PlayerProperties.Of(player, hasFriend: room.Seats.Any(other => player.Friends.All.Contains(other.AccountId)));
        }
    }

    private void Freed(Seat seat)
    {
        seats.Free(seat);
        if (seat.Room.IsDeserted)
            _rooms.Remove(seat.Room.Name);
    }
}
