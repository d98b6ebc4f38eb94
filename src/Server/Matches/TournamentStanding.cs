using Protocol;
using Protocol.Matches;

namespace Server.Matches;

/// <param name="Best">The player's best booked score, 0 before his first match.</param>
/// <param name="Place">His place, 0 while he has no score.</param>
/// <param name="Lines">What the table and the result show, at most five.</param>
public sealed record TournamentStanding(int Best, int Place, IReadOnlyList<StandingsLine> Lines)
{
    /// <summary>The lines as a property of the room.</summary>
    public Table[] AsProperty() => [.. Lines.Select(TableRecord.ToTable)];
}
