namespace GameLogic.Settings;

/// <summary>The numbers of the rules that the client checks by itself.</summary>
public sealed record GameRules
{
    public int MinimalCollectScore { get; init; } = Scoring.BankFrom;
    public int PenaltyPointsAmount { get; init; } = Scoring.Penalty;
    public int DefaultDiceToRollNumber { get; init; } = 6;
    public int BankedScoreToWin { get; init; } = 5000;
    public int TurnCount { get; init; } = 10;
}

public sealed record AnimationSettings
{
    /// <summary>Dice lie in their places at once.</summary>
    public bool UseInstantAnimation { get; init; }
}
