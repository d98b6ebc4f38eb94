namespace Protocol.Settings;

/// <param name="Rate">The part of both stakes that is paid out.</param>
public sealed record DuelTables(float Rate, IReadOnlyList<DuelTable> Tables);

/// <param name="Chests">By rising points.</param>
/// <param name="DobrixPointsWin">Points for the season pass.</param>
public sealed record DuelTable(
    int Id,
    string Name,
    int Level,
    int Bet,
    string Preview,
    IReadOnlyList<ChestTier> Chests,
    int DeltaStarsWin,
    int DeltaStarsLose,
    int DobrixPointsWin,
    int DobrixPointsLose);

public sealed record ChestTier(int Points, string Chest);

public sealed record RiskTables(float Rate, int PowerDiceAvailability, IReadOnlyList<Multiplier> Multipliers, IReadOnlyList<RiskTable> Tables)
{
    /// <summary>What opens each multiplier, in their order; the last one also those that follow.</summary>
    public static IReadOnlyList<FeatureType> MultiplierLocks { get; } =
        [FeatureType.RiskModifierX1, FeatureType.RiskModifierX2, FeatureType.RiskModifierX8, FeatureType.RiskModifierX30];

    public static FeatureType LockOf(int multiplier) => MultiplierLocks[Math.Min(multiplier, MultiplierLocks.Count - 1)];
}

/// <param name="Coef">The prize in stakes.</param>
public sealed record Multiplier(float Coef, int ScoreWithPowerDice, int ScoreWithoutPowerDice, bool Extra);

public sealed record RiskTable(int Id, string Name, int Level, int Bet, string Preview);
