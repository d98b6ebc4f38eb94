using Protocol;
using Server.Matches;

namespace Play.Matches;

/// <summary>The game's own referees, with a window through which a test sees how a match stands.</summary>
internal sealed class WatchedReferees(IReferees referees) : IReferees
{
    /// <summary>Of the last room that was made.</summary>
    public WatchedReferee? Last { get; private set; }

    public MatchTerms Terms(Table asked, int seats, int accountId) => referees.Terms(asked, seats, accountId);

    public IReferee Attend(IMatchRoom room) => Last = new WatchedReferee(room, referees.Attend);
}

internal sealed class WatchedReferee : IReferee, IMatchRoom
{
    private readonly IMatchRoom _room;
    private readonly IReferee _referee;
    private readonly Dictionary<IMatchSeat, WatchedSeat> _seats = [];

    public WatchedReferee(IMatchRoom room, Func<IMatchRoom, IReferee> attend)
    {
        _room = room;
        _referee = attend(this);
    }

    public string Name => _room.Name;
    public int MaxPlayers => _room.MaxPlayers;
    public Table Properties => _room.Properties;
    public IReadOnlyList<IMatchSeat> Seats => [.. _room.Seats.Select(Watched)];
    public bool TakesPlayers => _referee.TakesPlayers;
    public bool IsPlaying => _referee.IsPlaying;

    /// <summary>What the server would tell this player of the running match, or null when there is none.</summary>
    public Table? Snapshot(int actorNumber)
    {
        if (_room.Seats.FirstOrDefault(one => one.ActorNumber == actorNumber) is not { } seat)
            return null;
        var watched = Watched(seat);
        watched.Snapshots = [];
        _referee.Requested(watched, NetworkCodes.Sync.EventCode, Table.Empty);
        var seen = watched.Snapshots.SingleOrDefault();
        watched.Snapshots = null;
        return seen;
    }

    public void Joined(IMatchSeat seat) => _referee.Joined(Watched(seat));
    public void ReadyChanged(IMatchSeat seat) => _referee.ReadyChanged(Watched(seat));
    public void Requested(IMatchSeat seat, byte eventCode, Table content) => _referee.Requested(Watched(seat), eventCode, content);
    public void Dropped(IMatchSeat seat) => _referee.Dropped(Watched(seat));
    public void Returned(IMatchSeat seat, bool isNew) => _referee.Returned(Watched(seat), isNew);
    public void Left(IMatchSeat seat) => _referee.Left(Watched(seat));

    public void SetProperties(Table changes) => _room.SetProperties(changes);
    public void Seat(IComputerPlayer player) => _room.Seat(player);
    public void Free(IMatchSeat seat) => _room.Free(((WatchedSeat)seat).Seat);

    private WatchedSeat Watched(IMatchSeat seat) => _seats.TryGetValue(seat, out var known) ? known : _seats[seat] = new WatchedSeat(seat);

    private sealed class WatchedSeat(IMatchSeat seat) : IMatchSeat
    {
        public IMatchSeat Seat => seat;

        /// <summary>While there is such a list, snapshots go there and not to the player.</summary>
        public List<Table>? Snapshots { get; set; }

        public int ActorNumber => seat.ActorNumber;
        public int AccountId => seat.AccountId;
        public bool IsConnected => seat.IsConnected;
        public bool IsReady => seat.IsReady;

        public void Send(byte eventCode, Table content)
        {
            if (Snapshots != null)
                Snapshots.Add(content);
            else
                seat.Send(eventCode, content);
        }

        public void Refuse(short request, int error) => seat.Refuse(request, error);
        public void SetProperties(Table changes) => seat.SetProperties(changes);
        public void Announce(Table changes) => seat.Announce(changes);
    }
}
