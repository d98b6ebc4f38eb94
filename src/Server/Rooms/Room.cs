using Protocol;
using Protocol.Messages;
using Server.Lobby;
using Server.Matches;

namespace Server.Rooms;

/// <summary>A place where one or two players meet. What is played there is the referee's matter.</summary>
public sealed class Room : IMatchRoom
{
    /// <summary>Who comes and goes again and again keeps the one who waits here from everybody else.</summary>
    private const int MostVisits = 3;

    private readonly List<Seat> _seats = [];
    private readonly Dictionary<int, int> _visits = [];
    private readonly Action<Seat> _freed;

    /// <param name="freed">Hears of each seat that is given up.</param>
    internal Room(string name, byte maxPlayers, Table properties, IReferees referees, Action<Seat> freed)
    {
        Name = name;
        MaxPlayers = maxPlayers;
        Properties = properties;
        _freed = freed;
        Referee = referees.Attend(this);
    }

    public string Name { get; }

    public byte MaxPlayers { get; }

    public Table Properties { get; }

    public IReferee Referee { get; }

    public IReadOnlyList<Seat> Seats => _seats;

    int IMatchRoom.MaxPlayers => MaxPlayers;

    IReadOnlyList<IMatchSeat> IMatchRoom.Seats => _seats;

    /// <summary>Somebody new may join.</summary>
    public bool IsOpen => _seats.Count < MaxPlayers && Referee.TakesPlayers;

    public bool IsForFriend => Properties[NetworkCodes.RoomCreation.VsFriend] is true;

    /// <summary>The friend who is invited to a room for friends; nobody else may join it.</summary>
    internal int? Guest { get; set; }

    /// <summary>Whether a player may sit down here who has no seat yet.</summary>
    public bool Welcomes(int playerId) => IsOpen && (!IsForFriend || Guest == playerId) && _visits.GetValueOrDefault(playerId) < MostVisits;

    /// <summary>Somebody waits here for this friend, who may have lost his connection just as he sat down.</summary>
    internal bool Awaits(int friend) => Guest == friend && Referee.TakesPlayers && !IsDeserted;

    /// <summary>Nobody is left for whom the room would have to stay.</summary>
    public bool IsDeserted => _seats.All(seat => seat.IsComputer);

    /// <summary>Whether somebody who looks for a game may be sent here.</summary>
    public bool Fits(JoinRandomRoom wish, RoomFilter filter) =>
        IsOpen && !IsForFriend && _seats.All(seat => seat.IsConnected) && Suits(wish, filter);

    /// <summary>Whether somebody waits here for the very game that another one is about to open.</summary>
    public bool IsLike(byte maxPlayers, Table properties) =>
        IsOpen && _seats.All(seat => seat.IsConnected) && MaxPlayers == maxPlayers
        && Properties.Count == properties.Count && properties.All(one => Equals(Properties[one.Key], one.Value));

    /// <summary>Whether it is such a game as somebody looks for.</summary>
    public bool Suits(JoinRandomRoom wish, RoomFilter filter) =>
        MaxPlayers == wish.ExpectedMaxPlayers
        && wish.ExpectedProperties.All(expected => Equals(Properties[expected.Key], expected.Value))
        && filter.Passes(Properties);

    internal void Join(Session session, Func<Table> account, bool created)
    {
        _visits[session.PlayerId] = _visits.GetValueOrDefault(session.PlayerId) + 1;
        var seat = new Seat(this, FreeNumber(), session, account);
        Sit(seat);
        Welcome(seat, created);
        Referee.Joined(seat);
    }

    /// <summary>Gives a player his seat back.</summary>
    internal void Return(Seat seat, Session session)
    {
        var isNew = seat.IsForgotten;
        seat.Session = session;
        seat.IsOffered = seat.IsForgotten = false;
        Welcome(seat, created: false);
        Referee.Returned(seat, isNew);
    }

    /// <summary>A player's connection broke.</summary>
    internal void Drop(Seat seat)
    {
        seat.Session = null;
        Tell(new PlayerLeft(seat.ActorNumber, IsInactive: true));
        Referee.Dropped(seat);
    }

    /// <summary>A player goes by his own choice.</summary>
    internal void Leave(Seat seat)
    {
        Free(seat);
        Referee.Left(seat);
    }

    public void SetProperties(Table changes)
    {
        Properties.Apply(changes);
        Tell(new RoomPropertiesChanged(changes));
    }

    public void Seat(IComputerPlayer player)
    {
        var seat = new Seat(this, FreeNumber(), player);
        Sit(seat);
        Introduce(seat);
        Referee.Joined(seat);
    }

    public void Free(IMatchSeat seat)
    {
        var given = (Seat)seat;
        if (!_seats.Remove(given))
            return;

        var session = given.Session;
        given.Session = null;
        if (session is not null)
        {
            session.Seat = null;
            session.Send(new RoomLeft());
        }

        Tell(new PlayerLeft(given.ActorNumber, IsInactive: false));
        _freed(given);
    }

    internal void Tell(Notice notice, Seat? except = null)
    {
        foreach (var seat in _seats)
        {
            if (seat != except)
                seat.Session?.Send(notice);
        }
    }

    private int FreeNumber() => Enumerable.Range(1, MaxPlayers).First(number => _seats.All(seat => seat.ActorNumber != number));

    private void Sit(Seat seat)
    {
        _seats.Add(seat);
        _seats.Sort((one, other) => one.ActorNumber.CompareTo(other.ActorNumber));
    }

    private void Welcome(Seat seat, bool created)
    {
        seat.Session!.Seat = seat;
        seat.Session.Send(new RoomJoined(
            Name,
            created,
            MaxPlayers,
            seat.ActorNumber,
            Properties,
            [.. _seats.Select(one => new PlayerEntry(one.ActorNumber, !one.IsConnected, one.Properties))]));
        Introduce(seat);
    }

    /// <summary>
    /// Tells the others who came. A client learns a player's id, and whether the two are friends, only from a change of
    /// his properties, so each is told to everybody once more.
    /// </summary>
    private void Introduce(Seat newcomer)
    {
        _seats.ForEach(seat => seat.Renew());
        Tell(new PlayerEntered(newcomer.ActorNumber, newcomer.Properties), except: newcomer);
        foreach (var seat in _seats)
        {
            Tell(new PlayerPropertiesChanged(seat.ActorNumber, new Table
            {
                { PlayerCustomPropertyNames.PlayerId, seat.Properties[PlayerCustomPropertyNames.PlayerId] },
                { PlayerCustomPropertyNames.Relations, seat.Properties[PlayerCustomPropertyNames.Relations] },
            }));
        }
    }
}
