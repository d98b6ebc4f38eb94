using Protocol;

namespace Server.Matches;

/// <summary>The standings of a tournament as players read them at the table and with the result.</summary>
internal static class Leaderboard
{
    public const string Key = "leaderboard";

    public static Table[] Of(TournamentStanding standing) => [.. standing.Rows.Select(row => new Table
    {
        ["rank"] = row.Rank,
        ["avatar"] = row.Avatar,
        ["score"] = row.Score,
        ["stars"] = row.Stars,
        ["isLocal"] = row.IsLocal,
    })];
}
