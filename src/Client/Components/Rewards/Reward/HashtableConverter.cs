namespace Components.Common;

/// <summary>Reads the rewards in the server's messages. Numbers may come in any width.</summary>
public static class HashtableConverter
{
    public static IReward ToReward(Table table) => new Reward
    {
        RewardType = (RewardType)Convert.ToInt32(table[0]),
        Name = Convert.ToString(table[1]),
        Value = Convert.ToInt32(table[2]),
    };

    public static List<IReward> ToRewards(IEnumerable<object> tables) => [.. tables.Cast<Table>().Select(ToReward)];
}
