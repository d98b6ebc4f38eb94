namespace GameLogic;

/// <summary>Finds every set of dice that can be taken from a roll.</summary>
public sealed class Dice
{
    private readonly Dictionary<Roll, List<Roll>>[] RollComboCache =
        [.. Enumerable.Range(0, 7).Select(_ => new Dictionary<Roll, List<Roll>>(RollValueComparer.Instance))];

    /// <param name="k">How many dice to take: 1 to the size of the roll, which has at most six.</param>
    /// <returns>Every different set once, in the order of the dice.</returns>
    public IReadOnlyList<Roll> RollCombinations(int k, Roll roll)
    {
        if (RollComboCache[k].TryGetValue(roll, out var known))
            return known;
        if (k == roll.Count)
            return [new Roll(roll.Order())];
        var found = new List<Roll>();
        Choose(k, roll, 0, [], found);
        RollComboCache[k][new Roll(roll)] = found;
        return found;
    }

    private static void Choose(int k, Roll roll, int from, Roll taken, List<Roll> found)
    {
        if (taken.Count == k)
        {
            if (!found.Contains(taken))
                found.Add(new Roll(taken));
            return;
        }

        for (var i = from; i <= roll.Count - (k - taken.Count); i++)
        {
            taken.Add(roll[i]);
            Choose(k, roll, i + 1, taken, found);
            taken.RemoveAt(taken.Count - 1);
        }
    }
}
