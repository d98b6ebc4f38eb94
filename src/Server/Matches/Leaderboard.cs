using Protocol;

namespace Server.Matches;

/// <summary>The standings of a tournament as players read them at the table and with the result.</summary>
internal static class Leaderboard
{
    public static Table[] Of(TournamentStanding standing) => [.. standing.Rows.Select(row => new Table
    {
        [StandingsKeys.Rank] = row.Rank,
        [StandingsKeys.Avatar] = row.Avatar,
        [StandingsKeys.Score] = row.Score,
        [StandingsKeys.Stars] = row.Stars,
        [StandingsKeys.IsLocal] = row.IsLocal,
    })];
}
