namespace Server.Matches;

/// <param name="Best">The player's best booked score, 0 before his first match.</param>
/// <param name="Place">His place, 0 while he has no score.</param>
/// <param name="Rows">The lines that the table and the result show, at most five.</param>
public sealed record TournamentStanding(int Best, int Place, IReadOnlyList<TournamentRow> Rows);
