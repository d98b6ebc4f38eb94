namespace Server.Settings;

/// <summary>The tables where players sit down; the client gets both parts as they are.</summary>
public sealed record TableSettings(DuelTables Duel, RiskTables Risk)
{
    internal void Check(SettingsCheck check)
    {
        check.That(Duel.Tables.Count > 0, "duel.Tables", "must not be empty");
        check.That(Risk.Tables.Count > 0, "risk.Tables", "must not be empty");
        check.That(Duel.Rate > 0, "duel.Rate", "must be above 0: it is the winner's share of both bets");
        check.Unique("duel.Tables", Duel.Tables, table => table.Bet);
        check.Each("duel.Tables", Duel.Tables, table => table.Bet >= 0, "Bet must not be below 0");
        check.Each("duel.Tables", Duel.Tables, table => table.Chests.Count > 0 && Rises(table.Chests), "Chests must be there, with rising Points above 0");
        check.That(Risk.Multipliers.Count > 0, "risk.Multipliers", "must not be empty");
        check.Unique("risk.Multipliers", Risk.Multipliers, multiplier => multiplier.Coef);
        check.Each("risk.Multipliers", Risk.Multipliers, multiplier => multiplier.Coef > 0, "Coef must be above 0");
        check.Unique("risk.Tables", Risk.Tables, table => table.Bet);
        check.Each("risk.Tables", Risk.Tables, table => table.Bet > 0, "Bet must be above 0");
    }

    private static bool Rises(IReadOnlyList<ChestTier> chests) =>
        chests[0].Points > 0 && chests.Zip(chests.Skip(1)).All(pair => pair.First.Points < pair.Second.Points);
}
