using Protocol;

namespace Server.Matches;

/// <summary>What a room tells its referee, each time after the room itself has changed and told its members.</summary>
public interface IReferee
{
    /// <summary>False from the first match on: nobody new joins the room then, whatever seats are free.</summary>
    bool TakesPlayers { get; }

    /// <summary>A match runs, to which a player who dropped out may want to come back.</summary>
    bool IsPlaying { get; }

    /// <summary>A player took a seat for the first time; his join has been confirmed to him.</summary>
    void Joined(IMatchSeat seat);

    /// <summary>A player's "ready" changed by his own hand.</summary>
    void ReadyChanged(IMatchSeat seat);

    /// <summary>A player raised event 10 (game request) or 12 (asks for the state of the match).</summary>
    void Requested(IMatchSeat seat, byte eventCode, Table content);

    /// <summary>The connection broke or was closed; the seat is kept until the referee frees it.</summary>
    void Dropped(IMatchSeat seat);

    /// <summary>A dropped player is back in his seat and has been sent the room and its players.</summary>
    /// <param name="isNew">He comes from the lobby, and his client knows nothing of this match.</param>
    void Returned(IMatchSeat seat, bool isNew);

    /// <summary>A player left by his own choice; the room has already taken his seat away.</summary>
    void Left(IMatchSeat seat);
}
