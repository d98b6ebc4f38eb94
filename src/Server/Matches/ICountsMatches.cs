using Server.Accounts;

namespace Server.Matches;

/// <summary>Something for which finished matches count. The class is found by itself.</summary>
public interface ICountsMatches
{
    /// <summary>Counts a match for one of its players, inside the change that books its result.</summary>
    /// <param name="player">With the result booked.</param>
    Account Count(Account player, MatchResult match);

    /// <summary>The match is counted and on disk. What the player is told here, he hears before he sees the result.</summary>
    void Counted(Account player, MatchResult match) { }
}
