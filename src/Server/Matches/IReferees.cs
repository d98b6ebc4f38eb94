using Protocol;

namespace Server.Matches;

/// <summary>Where rooms get their referees.</summary>
public interface IReferees
{
    /// <summary>Checks what a client asks of a new room, or of one that it wants to join, and says what the room is then.</summary>
    /// <param name="asked">The room properties the client sent.</param>
    /// <param name="seats">The room's maximum number of players.</param>
    MatchTerms Terms(Table asked, int seats, int accountId);

    /// <summary>The referee of a room that was just made, before its first player is seated.</summary>
    IReferee Attend(IMatchRoom room);
}
