namespace Server.Matches;

/// <summary>What matches do to accounts. Every change is on disk when the call returns.</summary>
public interface IMatchAccounts
{
    MatchAccount Read(int accountId);

    /// <summary>
    /// Takes the stake from every player, or from nobody when one of them can't pay, and remembers the match as open in
    /// the same transaction. A server that starts with open matches on disk gives their stakes back and forgets them.
    /// </summary>
    /// <returns>The accounts that can't pay; none when the stakes were taken.</returns>
    IReadOnlyList<int> Open(OpenMatch match);

    /// <summary>Takes one power die; false when the player has none left.</summary>
    bool TakePowerDie(int accountId);

    /// <summary>
    /// Books what the match brought to its players and forgets it as open, in one transaction. Does nothing when the
    /// match isn't open any more, so that nobody is paid twice.
    /// </summary>
    void Close(string matchId, IReadOnlyList<MatchResult> results);
}
