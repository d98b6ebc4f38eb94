namespace Server.Accounts;

public sealed partial record EventProgress
{
    public EndlessRewardsProgress EndlessRewards { get; init; } = new();
}

/// <param name="Index">Of the gift that the player may take next.</param>
public sealed record EndlessRewardsProgress(int Run = 0, int Index = 0);
