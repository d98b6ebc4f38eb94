using System.Globalization;
using System.Text.Json.Serialization;
using Protocol;

namespace Server.Settings;

/// <summary>The tournaments that run all the time, their prizes and the rivals that play in them.</summary>
public sealed record TournamentSettings(
    IReadOnlyDictionary<string, int> Rivals,
    IReadOnlyList<int> RivalMatches,
    double PoolShare,
    int PoolAtLeastEntries,
    IReadOnlyList<TournamentSettings.Kind> Kinds)
{
    /// <summary>The server plays their matches.</summary>
    private const int MostRivals = 100;

    public sealed record Kind(string Name, int Order, int Hours, Reward Bet, IReadOnlyList<Group> Groups);

    /// <summary>Places up to <paramref name="Places"/> each get this share of the pool.</summary>
    public sealed record Group(string Places, double Share, string Chest)
    {
        /// <summary>0 where there is no number.</summary>
        [JsonIgnore]
        public int LastPlace { get; } = int.TryParse(Places, NumberStyles.None, CultureInfo.InvariantCulture, out var last) ? last : 0;
    }

    internal void Check(SettingsCheck check)
    {
        check.That(RivalMatches is [>= 0, <= MostRivals] && RivalMatches[0] <= RivalMatches[1], "rivalMatches", $"must be [least, most], up to {MostRivals}");
        foreach (var (strength, count) in Rivals)
            check.Count($"rivals.{strength}", count, MostRivals);
        check.That(Kinds.Count > 0, "kinds", "must not be empty");
        check.Unique("kinds", Kinds, kind => kind.Order);
        foreach (var (index, kind) in Kinds.Index())
        {
            check.Count($"kinds[{index}].order", kind.Order, 100);
            check.Lasts($"kinds[{index}].hours", kind.Hours / 24.0);
            check.Each($"kinds[{index}].groups", kind.Groups, group => group.LastPlace > 0, "places must be the last place of the group, as \"10\"");
            check.Each($"kinds[{index}].groups", kind.Groups, group => group.Share is >= 0 and <= 1, "share must be from 0 to 1");
        }

        check.Each("kinds", Kinds, kind => kind.Bet.Type is RewardType.Chips or RewardType.PowerDice, "bet must be in chips or power dice");
    }
}
