namespace Server.Settings;

/// <summary>The tables where players sit down; the client gets both parts as they are.</summary>
public sealed record TableSettings(TableSettings.DuelTables Duel, TableSettings.RiskTables Risk)
{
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

    public sealed record RiskTables(
        float Rate,
        int PowerDiceAvailability,
        IReadOnlyList<Multiplier> Multipliers,
        IReadOnlyList<RiskTable> Tables);

    /// <param name="Coef">The prize in stakes.</param>
    public sealed record Multiplier(float Coef, int ScoreWithPowerDice, int ScoreWithoutPowerDice, bool Extra);

    public sealed record RiskTable(int Id, string Name, int Level, int Bet, string Preview);

    internal void Check(SettingsCheck check)
    {
        check.Unique("duel.Tables", Duel.Tables, table => table.Bet);
        check.Each("duel.Tables", Duel.Tables, table => table.Bet >= 0, "Bet must not be below 0");
        check.Each("duel.Tables", Duel.Tables, table => table.Chests.Count > 0 && Rises(table.Chests), "Chests must be there, with rising Points above 0");
        check.That(Risk.Multipliers.Count > 0, "risk.Multipliers", "must not be empty");
        check.Unique("risk.Multipliers", Risk.Multipliers, multiplier => multiplier.Coef);
        check.Unique("risk.Tables", Risk.Tables, table => table.Bet);
        check.Each("risk.Tables", Risk.Tables, table => table.Bet > 0, "Bet must be above 0");
    }

    private static bool Rises(IReadOnlyList<ChestTier> chests) =>
        chests[0].Points > 0 && chests.Zip(chests.Skip(1)).All(pair => pair.First.Points < pair.Second.Points);
}
