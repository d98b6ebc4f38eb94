using Protocol;
using Server.Matches.Requests;

namespace Server.Matches.Stages;

/// <summary>One stage in the life of a room: what happens by itself, and what the players may do.</summary>
internal abstract class Stage(Referee referee)
{
    private readonly List<IDisposable> _timers = [];

    /// <summary>How long a player who drops out now may stay away.</summary>
    public virtual TimeSpan SeatKept => TimeSpan.FromSeconds(Office.Settings.Matches.Seconds.SeatKept);

    protected Referee Referee { get; } = referee;

    protected Office Office => Referee.Office;

    protected Contest Contest => Referee.Contest;

    protected IReadOnlyList<Player> Players => Referee.Players;

    public virtual void Enter()
    {
    }

    public virtual void Leave()
    {
        foreach (var timer in _timers)
            timer.Dispose();
        _timers.Clear();
    }

    public virtual void Joined(Player player)
    {
    }

    public virtual void ReadyChanged(Player player)
    {
    }

    public virtual void Returned(Player player, bool isNew)
    {
    }

    /// <summary>The player is no longer among <see cref="Players"/>.</summary>
    public virtual void Left(Player player)
    {
    }

    /// <summary>Outside a match every game request is refused.</summary>
    public virtual void Requested(Player player, byte eventCode, Table content)
    {
        if (eventCode != NetworkCodes.Game.EventCode)
            return;
        if (!ComposedRequest.TryRead(content, out var request))
        {
            player.Seat.Refuse(NetworkCodes.Game.ComposedRequest, (int)RequestError.Malformed);
            return;
        }

        player.IsNew(request.Id);
        player.Seat.Refuse(request.Steps[0].Code, (int)RequestError.NoMatch);
    }

    /// <summary>Runs an action later, unless the stage is over by then.</summary>
    protected IDisposable After(double seconds, Action action) => After(TimeSpan.FromSeconds(seconds), action);

    /// <inheritdoc cref="After(double, Action)"/>
    protected IDisposable After(TimeSpan delay, Action action)
    {
        var timer = Office.Timers.After(delay, action);
        _timers.Add(timer);
        return timer;
    }
}
