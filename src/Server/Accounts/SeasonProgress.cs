namespace Server.Accounts;

/// <summary>How far a player is in the season pass.</summary>
public sealed record SeasonProgress
{
    public int Points { get; init; }

    /// <summary>The pass he has bought for this season.</summary>
    public PassKind Pass { get; init; }

    /// <summary>Ids of the rewards he has collected.</summary>
    public IReadOnlyList<int> Claimed { get; init; } = [];
}

public enum PassKind
{
    Free = 0,
    Golden = 1,
    Elite = 2,
}
