using Server.Accounts;
using Server.Matches;

namespace Server.Social;

/// <summary>Remembers whom a player has met, so that he can ask him to become a friend.</summary>
internal sealed class RecentOpponents : ICountsMatches
{
    public Account Count(Account player, MatchResult match) =>
        match.Opponent is { } opponent ? player with { Friends = player.Friends.Met(opponent) } : player;
}
