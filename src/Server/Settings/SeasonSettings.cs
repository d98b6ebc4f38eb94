namespace Server.Settings;

/// <summary>The season pass: its rows of rewards as the client reads them, and the rules by which it runs.</summary>
public sealed record SeasonSettings(SeasonPass Season, SeasonSettings.PassRules SeasonRules)
{
    public sealed record PassRules(int Days, int FirstLevelPoints, int MorePointsPerLevel, int AdvertHours);

    internal void Check(SettingsCheck check)
    {
        check.That(SeasonRules.Days > 0, "seasonRules.days", "must be above 0");
        check.That(SeasonRules.FirstLevelPoints > 0, "seasonRules.firstLevelPoints", "must be above 0");
        for (var index = 0; index < Season.Rows.Count; index++)
            check.That(Season.Rows[index].Level == index + 1, $"season.BattlePassRewards[{index}].level", $"must be {index + 1}");
        check.Unique("season.BattlePassRewards", [.. Season.Rows.SelectMany(row => row.FreeRewards.Concat(row.GoldRewards))], reward => reward.Id);
        check.BothCurrencies("season.Prices", Season.Prices);
        check.BothCurrencies("season.ElitePrices", Season.ElitePrices);
    }
}
