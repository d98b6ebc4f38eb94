using Protocol;
using Server.Matches.Computer;
using Server.Matches.Stages;

namespace Server.Matches;

/// <summary>Judges everything that is played in one room. What a message means depends on the stage.</summary>
internal sealed class Referee : IReferee
{
    private readonly List<Player> _players = [];
    private readonly Company _company;
    private Stage _stage;
    private ComputerOpponent? _invited;

    public Referee(Office office, Company company, IMatchRoom room)
    {
        _company = company;
        Office = office;
        Room = room;
        Contest = Contest.Of(room);
        _stage = new GatheringStage(this);
    }

    public Office Office { get; }

    public IMatchRoom Room { get; }

    public Contest Contest { get; }

    /// <summary>By actor number.</summary>
    public IReadOnlyList<Player> Players => _players;

    public bool TakesPlayers => _stage is GatheringStage;

    public bool IsPlaying => _stage is PlayingStage;

    public void Enter(Stage stage)
    {
        _stage.Leave();
        _stage = stage;
        stage.Enter();
    }

    public void Joined(IMatchSeat seat)
    {
        var player = new Player(seat);
        _players.Insert(_players.TakeWhile(other => other.Seat.ActorNumber < seat.ActorNumber).Count(), player);
        if (player.IsComputer)
            _invited?.Sit(seat.ActorNumber, Contest.Rounds, request => Requested(seat, NetworkCodes.Game.EventCode, request));
        _stage.Joined(player);
    }

    public void ReadyChanged(IMatchSeat seat) => _stage.ReadyChanged(PlayerIn(seat));

    public void Requested(IMatchSeat seat, byte eventCode, Table content) =>
        _stage.Requested(PlayerIn(seat), eventCode, content);

    public void Dropped(IMatchSeat seat)
    {
        var player = PlayerIn(seat);
        player.AwaySince = Office.Timers.Now;
        player.Absence?.Dispose();
        player.Absence = Office.Timers.After(_stage.SeatKept, () => Remove(player));
    }

    public void Returned(IMatchSeat seat, bool isNew)
    {
        var player = PlayerIn(seat);
        player.Absence?.Dispose();
        player.Absence = null;
        player.ComesBack();
        _stage.Returned(player, isNew);
    }

    public void Left(IMatchSeat seat) => Forget(PlayerIn(seat));

    /// <summary>Finds company for a player who is alone.</summary>
    public void InviteComputer()
    {
        _invited = _company.For(_players[0].Seat.AccountId, Contest);
        Room.Seat(_invited);
    }

    /// <summary>Ends a player's membership from this side.</summary>
    public void Remove(Player player)
    {
        Room.Free(player.Seat);
        Forget(player);
    }

    /// <summary>There will be no match between these friends, and nobody else comes: both go back to where they were.</summary>
    public void SendHome()
    {
        foreach (var player in _players.ToList())
        {
            player.Seat.Send(NetworkCodes.OpponentKicked.EventCode, Table.Empty);
            Room.Free(player.Seat);
            player.Absence?.Dispose();
            _players.Remove(player);
        }

        Close();
    }

    private void Forget(Player player)
    {
        player.Absence?.Dispose();
        _players.Remove(player);
        if (player.IsComputer)
            _invited?.Rise();
        _stage.Left(player);
        if (_players.TrueForAll(left => left.IsComputer))
            Close();
    }

    // Players run by the server keep nobody company but people.
    private void Close()
    {
        Enter(new ClosedStage(this));
        _invited?.Rise();
        while (_players is [var last, ..])
        {
            _players.Remove(last);
            Room.Free(last.Seat);
        }
    }

    private Player PlayerIn(IMatchSeat seat) => _players.Find(player => player.Seat == seat)
        ?? throw new ArgumentException($"Nobody sits on seat {seat.ActorNumber} of room {Room.Name}.");
}
