using Protocol;

namespace Server.Settings;

/// <summary>What a new player starts with, and how players rise.</summary>
public sealed record PlayerSettings(PlayerSettings.Start NewPlayer, PlayerSettings.LevelRules Levels)
{
    private const int MostForLevel = 100_000;

    public sealed record Start(int Chips, int PowerDice, int Gold, StartChest Chest);

    /// <summary>The first chest, which waits no longer than a short lesson lasts.</summary>
    public sealed record StartChest(string Kind, int ReadySeconds);

    public sealed record LevelRules(IReadOnlyList<Step> Steps, LevelRewards Rewards);

    /// <summary>From this level on, the next one takes <paramref name="Xp"/>, and each further one so much more.</summary>
    public sealed record Step(int From, int Xp, int More);

    public sealed record LevelRewards(int ChipsPerLevel, int PowerDice, int Gold, int GoldEveryFifth);

    /// <summary>Experience from this level to the next.</summary>
    public int ExperienceToNext(int level)
    {
        var step = Levels.Steps.Last(step => step.From <= level);
        return (int)Math.Min(int.MaxValue, step.Xp + ((long)step.More * (level - step.From)));
    }

    /// <summary>What reaching these levels brings, all together.</summary>
    public IReadOnlyList<Reward> RewardsOf(int first, int last)
    {
        var (levels, rules) = (Enumerable.Range(first, last - first + 1).ToList(), Levels.Rewards);
        return
        [
            new Reward(RewardType.Chips, nameof(RewardType.Chips), levels.Sum(level => rules.ChipsPerLevel * level)),
            new Reward(RewardType.PowerDice, nameof(RewardType.PowerDice), levels.Count * rules.PowerDice),
            new Reward(RewardType.Gold, nameof(RewardType.Gold), levels.Sum(level => level % 5 == 0 ? rules.GoldEveryFifth : rules.Gold)),
        ];
    }

    internal void Check(SettingsCheck check)
    {
        check.That(NewPlayer is { Chips: >= 0, PowerDice: >= 0, Gold: >= 0 }, "newPlayer", "must have nothing below 0");
        check.Count("levels.rewards.chipsPerLevel", Levels.Rewards.ChipsPerLevel, MostForLevel);
        check.Count("levels.rewards.powerDice", Levels.Rewards.PowerDice, MostForLevel);
        check.Count("levels.rewards.gold", Levels.Rewards.Gold, MostForLevel);
        check.Count("levels.rewards.goldEveryFifth", Levels.Rewards.GoldEveryFifth, MostForLevel);
        check.That(Levels.Steps is [{ From: 1 }, ..], "levels.steps", "must begin with level 1");
        for (var index = 0; index < Levels.Steps.Count; index++)
        {
            check.That(Levels.Steps[index].Xp > 0 && Levels.Steps[index].More >= 0, $"levels.steps[{index}]", "needs xp above 0, and more not below 0");
            check.That(index == 0 || Levels.Steps[index].From > Levels.Steps[index - 1].From, $"levels.steps[{index}].from", "must be above the one before");
        }
    }
}
