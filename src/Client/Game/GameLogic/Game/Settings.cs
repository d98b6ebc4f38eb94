namespace GameLogic.Settings;

/// <summary>The numbers of the rules that the client checks by itself. The server has the same.</summary>
public sealed record GameRules
{
    /// <summary>Points from which a turn may be banked.</summary>
    public int MinimalCollectScore { get; init; } = 300;

    /// <summary>What the first series of lost rounds costs; each further one costs that much more.</summary>
    public int PenaltyPointsAmount { get; init; } = 500;
    public int DefaultDiceToRollNumber { get; init; } = 6;
    public int BankedScoreToWin { get; init; } = 5000;
    public int TurnCount { get; init; } = 10;
}

public sealed record AnimationSettings
{
    /// <summary>Dice lie in their places at once.</summary>
    public bool UseInstantAnimation { get; init; }
}
