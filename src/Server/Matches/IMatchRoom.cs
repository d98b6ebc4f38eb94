using Protocol;

namespace Server.Matches;

/// <summary>The room a referee judges in, as far as he needs it. All calls come on the server's loop.</summary>
public interface IMatchRoom
{
    string Name { get; }

    /// <summary>1 or 2.</summary>
    int MaxPlayers { get; }

    /// <summary>The room's properties: what the creating client asked for and <see cref="MatchTerms"/> added.</summary>
    Table Properties { get; }

    /// <summary>The taken seats by actor number, 1 and 2. A dropped player keeps his until it is freed.</summary>
    IReadOnlyList<IMatchSeat> Seats { get; }

    /// <summary>Changes room properties and tells everybody in the room.</summary>
    void SetProperties(Table changes);

    /// <summary>Seats a player run by the server; the referee then hears <see cref="IReferee.Joined"/> as for anybody.</summary>
    void Seat(IComputerPlayer player);

    /// <summary>
    /// Ends a membership: the player is told, if connected, and the others see him leave. The seat goes to the next
    /// joiner. The referee hears nothing back.
    /// </summary>
    void Free(IMatchSeat seat);
}
