namespace Server.Rooms;

/// <summary>Which player has a seat where, also while he is away. Nobody has two.</summary>
public sealed class Seats
{
    private readonly Dictionary<int, Seat> _seats = [];

    public Seat? Of(int playerId) => _seats.GetValueOrDefault(playerId);

    /// <summary>The seat at a match that runs without the player.</summary>
    public Seat? Awaiting(int playerId) => Of(playerId) is { IsConnected: false, Room.Referee.IsPlaying: true } seat ? seat : null;

    internal void Take(Seat seat) => _seats[seat.AccountId] = seat;

    internal void Free(Seat seat) => _seats.Remove(seat.AccountId);
}
