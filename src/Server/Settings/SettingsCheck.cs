using Protocol;

namespace Server.Settings;

/// <summary>Rules for the values of one file; the first one that is broken ends the reading.</summary>
internal sealed class SettingsCheck(string file)
{
    private const int MostDays = 10_000;

    public void That(bool holds, string key, string rule)
    {
        if (!holds)
            throw new SettingsException($"{file}: {key} {rule}");
    }

    public void Each<T>(string key, IReadOnlyList<T> items, Func<T, bool> holds, string rule)
    {
        for (var index = 0; index < items.Count; index++)
            That(holds(items[index]), $"{key}[{index}]:", rule);
    }

    public void Unique<T, TKey>(string key, IReadOnlyList<T> items, Func<T, TKey> id)
    {
        var twice = items.GroupBy(id).FirstOrDefault(group => group.Count() > 1);
        That(twice is null, key, twice is null ? "" : $"has {twice.Key} twice");
    }

    public void Range(string key, int least, int most) =>
        That(least >= 0 && least <= most, key, $"is {most}, below the least value {least}");

    /// <summary>What comes again and again; longer than anybody plays, and short enough to be counted in seconds.</summary>
    public void Lasts(string key, double days) => That(days is > 0 and <= MostDays, key, $"must be above 0, and no longer than {MostDays} days");

    /// <summary>The client shows either currency, by the language of its system.</summary>
    public void BothCurrencies(string key, IReadOnlyDictionary<string, decimal> prices) =>
        That(prices.ContainsKey(CurrencyCodes.USD) && prices.ContainsKey(CurrencyCodes.RUB), key, "needs \"USD\" and \"RUB\"");
}
