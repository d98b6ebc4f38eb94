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
    public sealed record Kind(string Name, int Order, int Hours, Reward Bet, IReadOnlyList<Group> Groups);

    /// <summary>Places up to <paramref name="Places"/> each get this share of the pool.</summary>
    public sealed record Group(string Places, double Share, string Chest);

    internal void Check(SettingsCheck check)
    {
        check.Unique("kinds", Kinds, kind => kind.Order);
        check.Each("kinds", Kinds, kind => kind.Hours > 0, "hours must be above 0");
        check.Each("kinds", Kinds, kind => kind.Bet.Type is RewardType.Chips or RewardType.PowerDice, "bet must be in chips or power dice");
    }
}
