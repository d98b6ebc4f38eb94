using Protocol;

namespace Server.Matches.Results;

/// <summary>Works out what a match brings.</summary>
internal interface IResults
{
    /// <returns>What to book, and the message that the player is shown.</returns>
    (MatchResult Result, Table Shown) Of(PlayerEnding ending);
}
