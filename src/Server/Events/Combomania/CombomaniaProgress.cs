namespace Server.Accounts;

public sealed partial record EventProgress
{
    public CombomaniaProgress Combomania { get; init; } = new();
}

/// <param name="Run">The run that it is about.</param>
/// <param name="Points">All that the player has in this run.</param>
/// <param name="LastDuel">Points of his last duel, as long as no advert has multiplied them.</param>
public sealed record CombomaniaProgress(int Run = 0, int Points = 0, int LastDuel = 0)
{
    /// <summary>Levels whose rewards he has taken.</summary>
    public IReadOnlyList<int> Claimed { get; init; } = [];

    /// <summary>The run before, if he came to its leaderboard. He may look at it before he sees the present one, which counts already.</summary>
    public CombomaniaFinish? Finish { get; init; }
}

/// <param name="FinalAt">Then the places are told.</param>
/// <param name="Until">Then he gets what he hasn't taken, and sees the new run.</param>
/// <param name="Place">From 1; 0 as long as the places aren't told.</param>
public sealed record CombomaniaFinish(int Run, int Points, DateTimeOffset FinalAt, DateTimeOffset Until, int Place = 0, bool IsClaimed = false);
