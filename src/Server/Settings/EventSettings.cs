using Protocol;
using Protocol.Settings;

namespace Server.Settings;

/// <summary>The timed events: how long each runs, what it asks and what it gives.</summary>
public sealed record EventSettings(
    IReadOnlyList<EventSettings.Run> Runs,
    EventSettings.CombomaniaRules Combomania,
    EventSettings.ElevatorRules Elevator,
    EventSettings.HorseRaceRules HorseRace,
    EndlessRewardsConfig EndlessRewards,
    EventSettings.PiggyBankRules PiggyBank,
    EventSettings.WelcomeChallengeRules WelcomeChallenge,
    EventSettings.ScriptedMatchRules ScriptedMatch)
{
    /// <param name="Level">From this level on players have the event.</param>
    /// <param name="HoursBefore">So much of the first run is over when a server begins, so that not all end together.</param>
    public sealed record Run(EventTypeId Type, string AssetName, int Hours, int Level, int HoursBefore);

    /// <summary>Points for dice on marked places of the desk's rows, levels, and a leaderboard of rivals.</summary>
    public sealed record CombomaniaRules(
        IReadOnlyList<int> Marks,
        IReadOnlyList<ComboLevel> Levels,
        string UniqueItem,
        int Rows,
        RivalPoints RivalPoints,
        IReadOnlyList<IReadOnlyList<Reward>> PlaceRewards);

    public sealed record ComboLevel(int Points, IReadOnlyList<Reward> Rewards);

    public sealed record RivalPoints(int Least, int Most, double Curve);

    public sealed record ElevatorRules(int AdCooldown, string ProductId, IReadOnlyList<Reward> Floors);

    public sealed record HorseRaceRules(
        int Required,
        bool StepOnWin,
        IReadOnlyList<double> BotChance,
        IReadOnlyList<IReadOnlyList<Reward>> Places);

    public sealed record PiggyBankRules(int Min, int Max, int TurnsPerDie, int Step, string ProductId);

    public sealed record WelcomeChallengeRules(IReadOnlyList<Stage> Stages);

    public sealed record Stage(int Required, Reward Reward, int ItemId);

    public sealed record ScriptedMatchRules(IReadOnlyList<Reward> Rewards);

    internal void Check(SettingsCheck check)
    {
        check.Unique("runs", Runs, run => run.Type);
        foreach (var type in Enum.GetValues<EventTypeId>())
            check.That(Runs.Any(run => run.Type == type), "runs", $"lacks type {(int)type}");
        foreach (var (index, run) in Runs.Index())
        {
            check.Lasts($"runs[{index}].hours", run.Hours / 24.0);
            check.Count($"runs[{index}].hoursBefore", run.HoursBefore, 10_000);
        }

        check.That(Combomania.Marks.Count == 6, "combomania.marks", "needs six numbers");
        check.That(Combomania.Levels.Count is > 0 and <= 9, "combomania.levels", "must be 1 to 9: there is no room for more");
        check.Each("combomania.levels", Combomania.Levels, level => level.Rewards.Count > 0, "rewards must not be empty");
        check.Count("combomania.rows", Combomania.Rows, 100);
        check.That(Elevator.Floors.Count > 0, "elevator.floors", "must not be empty");
        check.That(HorseRace.Required > 0, "horseRace.required", "must be above 0");
        check.That(HorseRace.BotChance.Count == 4, "horseRace.botChance", "must name four rivals");
        check.That(EndlessRewards.MainChainStartIndex >= 0 && EndlessRewards.MainChainStartIndex < EndlessRewards.Chain.Count, "endlessRewards.MainChainStartIndex", "must lie inside the chain");
        check.That(PiggyBank is { Max: > 0, TurnsPerDie: > 0, Step: >= 0 }, "piggyBank", "needs max and turnsPerDie above 0, and step not below 0");
    }
}
