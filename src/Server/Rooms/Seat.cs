using Protocol;
using Protocol.Messages;
using Server.Lobby;
using Server.Matches;

namespace Server.Rooms;

/// <summary>One place in a room and who sits there: a player, also while he is away, or one run by the server.</summary>
public sealed class Seat : IMatchSeat
{
    private readonly Func<Table>? _account;
    private readonly IComputerPlayer? _computer;

    /// <param name="account">The player's properties as his account has them now.</param>
    internal Seat(Room room, int actorNumber, Session session, Func<Table> account)
    {
        Room = room;
        ActorNumber = actorNumber;
        AccountId = session.PlayerId;
        Session = session;
        Properties = account();
        _account = account;
    }

    internal Seat(Room room, int actorNumber, IComputerPlayer computer)
    {
        Room = room;
        ActorNumber = actorNumber;
        AccountId = computer.AccountId;
        Properties = computer.Properties;
        _computer = computer;
    }

    public Room Room { get; }

    public int ActorNumber { get; }

    public int AccountId { get; }

    public bool IsComputer => _computer is not null;

    /// <summary>The player's connection while he has one.</summary>
    public Session? Session { get; internal set; }

    /// <summary>The player has been told that it is kept for him; if he looks for another game all the same, he gets one.</summary>
    internal bool IsOffered { get; set; }

    /// <summary>The player has been in the lobby since, and his client knows nothing of the match.</summary>
    internal bool IsForgotten { get; set; }

    public bool IsConnected => IsComputer || Session is not null;

    public bool IsReady => Properties[PlayerCustomPropertyNames.Ready] is true;

    /// <summary>All that the others know of the player.</summary>
    public Table Properties { get; private set; }

    public void Send(byte eventCode, Table content)
    {
        Session?.Raise(eventCode, content);
        _computer?.Receive(eventCode, content);
    }

    public void Refuse(short request, int error) => Session?.Send(OperationResponse.Refusal(request, error));

    public void SetProperties(Table changes)
    {
        Properties.Apply(changes);
        Room.Tell(new PlayerPropertiesChanged(ActorNumber, changes));
    }

    /// <summary>Brings the properties up to date with the player's account, without a word.</summary>
    internal void Renew()
    {
        if (_account is not null)
            Properties.Apply(_account());
    }

    public void Announce(Table changes)
    {
        Renew();
        Properties.Apply(changes);

        // A property that was taken away has to be named, or the others keep it.
        var all = new Table();
        foreach (var (key, value) in Properties.Concat(changes.Where(change => change.Value is null)))
            all.Add(key, value);
        Room.Tell(new PlayerPropertiesChanged(ActorNumber, all));
    }
}
