namespace GameLogic;

/// <summary>Splits the dice of a desk row into the groups that score together.</summary>
public static class RowCombinations
{
    /// <summary>Appends the groups of a row to its items.</summary>
    /// <param name="roll">The values of the row's dice.</param>
    /// <param name="dice">The row's dice, in ascending order.</param>
    public static void FillCombinations(Roll roll, IReadOnlyList<IDie> dice, ICollection<RowItem> items)
    {
        if (Scoring.OfAllSix(roll) is var whole and > 0)
        {
            items.Add(new RowItem(new Roll(roll), whole, 0));
            return;
        }

        var groups = roll.GroupBy(value => value).Where(group => group.Count() >= 3).ToList();
        foreach (var group in groups)
            Add(new Roll(group), Scoring.OfAKind(group.Key, group.Count()));

        var left = roll.Where(value => groups.TrueForAll(group => group.Key != value)).ToList();
        foreach (var value in left.Where(value => value == 1))
            Add([value], Scoring.SingleOne);
        foreach (var value in left.Where(value => value == 5))
            Add([value], Scoring.SingleFive);
        foreach (var value in left.Where(value => value is not (1 or 5)))
            Add([value], -1);

        void Add(Roll group, int score) =>
            items.Add(new RowItem(group, score, GetCombinationStartIndex(group, dice, items)));
    }

    /// <summary>The first die of the row that shows the group's smallest value and belongs to no item yet.</summary>
    public static int GetCombinationStartIndex(Roll group, IReadOnlyList<IDie> dice, IEnumerable<RowItem> items)
    {
        var smallest = group.Min();
        for (var i = 0; i < dice.Count; i++)
            if (dice[i].Value == smallest && !items.Any(item => Covers(item, i)))
                return i;
        return -1;
    }

    private static bool Covers(RowItem item, int index) =>
        index >= item.CombinationStartIndex && index < item.CombinationStartIndex + item.Roll.Count;
}
