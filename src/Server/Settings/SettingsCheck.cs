using Protocol;

namespace Server.Settings;

/// <summary>Rules for the values of one file; the first one that is broken ends the reading.</summary>
internal sealed class SettingsCheck(string file)
{
    private const int MostDays = 10_000;
    private const int MostSeconds = 86_400;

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

    /// <summary>The entries of a list that is kept by names.</summary>
    public void Names(string key, IEnumerable<string> names, IReadOnlyList<string> needed)
    {
        foreach (var name in needed)
            That(names.Contains(name), key, $"lacks \"{name}\"");
    }

    public void Range(string key, int least, int most) =>
        That(least >= 0 && least <= most, key, $"is {most}, below the least value {least}");

    /// <summary>What is made or counted one by one.</summary>
    public void Count(string key, int count, int most) => That(count >= 0 && count <= most, key, $"must be from 0 to {most}");

    /// <summary>What comes again and again; longer than anybody plays, and short enough to be counted in seconds.</summary>
    public void Lasts(string key, double days) => That(days is > 0 and <= MostDays, key, $"must be above 0, and no longer than {MostDays} days");

    /// <summary>What is waited for within a match.</summary>
    public void Seconds(string key, params ReadOnlySpan<(string Name, double Seconds)> waits)
    {
        foreach (var (name, seconds) in waits)
            That(seconds is >= 0 and <= MostSeconds, $"{key}.{name}", $"must be from 0 to {MostSeconds} seconds");
    }

    /// <summary>The client shows either currency, by the language of its system.</summary>
    public void BothCurrencies(string key, IReadOnlyDictionary<string, decimal> prices) =>
        That(prices.ContainsKey(CurrencyCodes.USD) && prices.ContainsKey(CurrencyCodes.RUB), key, "needs \"USD\" and \"RUB\"");
}
