namespace Server.Accounts;

public sealed partial record EventProgress
{
    public CombomaniaProgress Combomania { get; init; } = new();
}

public sealed record CombomaniaProgress
{
    /// <summary>The run that it is about.</summary>
    public int Run { get; init; }

    /// <summary>All that the player has in this run.</summary>
    public int Points { get; init; }

    /// <summary>Points of his last duel, as long as no advert has multiplied them.</summary>
    public int LastDuel { get; init; }

    /// <summary>Levels whose rewards he has taken.</summary>
    public IReadOnlyList<int> Claimed { get; init; } = [];

    /// <summary>The run before, if he came to its leaderboard. He may look at it before he sees the present one, which counts already.</summary>
    public CombomaniaFinish? Finish { get; init; }
}

/// <param name="FinalAt">Then the places are told.</param>
/// <param name="Until">Then he gets what he hasn't taken, and sees the new run.</param>
/// <param name="Place">From 1; 0 as long as the places aren't told.</param>
public sealed record CombomaniaFinish(int Run, int Points, DateTimeOffset FinalAt, DateTimeOffset Until, int Place = 0, bool IsClaimed = false);
