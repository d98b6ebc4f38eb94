namespace GameLogic;

/// <summary>How often one player has used each power die in this match.</summary>
public sealed class PowerDiceSpentInfo
{
    /// <summary>Cancels a lost roll.</summary>
    public int Undobrix { get; set; }
    public int AdditionalRoll { get; set; }
    public int DoublePoints { get; set; }

    public void Reset() => (Undobrix, AdditionalRoll, DoublePoints) = (0, 0, 0);
}

/// <summary>Counts the power dice of a match for the statistics of the game's makers.</summary>
public sealed class BoostersUsageCounter
{
    public int TotalPowerDiceSpent { get; set; }
}
