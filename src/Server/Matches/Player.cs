using Protocol;

namespace Server.Matches;

/// <summary>One player of a room as its referee knows him.</summary>
internal sealed class Player(IMatchSeat seat)
{
    private bool _hasSentId;

    public IMatchSeat Seat { get; } = seat;

    /// <summary>Run by the server.</summary>
    public bool IsComputer => Seat.AccountId < 0;

    /// <summary>The id of his last game request, refused ones included.</summary>
    public int LastRequestId { get; private set; }

    /// <summary>He has asked for something in the running match.</summary>
    public bool HasActed { get; private set; }

    /// <summary>Points for the timed event in the running match.</summary>
    public int EventPoints { get; set; }

    /// <summary>When he last dropped out, by the loop's clock.</summary>
    public TimeSpan AwaySince { get; set; }

    /// <summary>Ends his membership; runs while he is away.</summary>
    public IDisposable? Absence { get; set; }

    /// <summary>He dropped out and hasn't come back, also when his seat is gone by now.</summary>
    public bool IsAway => Absence is not null;

    /// <summary>A new match begins.</summary>
    public void Begin()
    {
        HasActed = false;
        EventPoints = 0;
    }

    /// <summary>Notes a request. Ids rise while a client runs and begin anew with the next one, so only the last counts.</summary>
    /// <returns>False when it is the last request once more.</returns>
    public bool IsNew(int requestId)
    {
        var isNew = !_hasSentId || requestId != LastRequestId;
        _hasSentId = HasActed = true;
        LastRequestId = requestId;
        return isNew;
    }

    /// <summary>He may be back with another client, whose first request has the id that the last one's had.</summary>
    public void ComesBack() => _hasSentId = false;

    public void Tell(Table gameEvent) => Seat.Send(NetworkCodes.Game.EventCode, gameEvent);
}
