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
        Choose(k, roll, 0, [], new HashSet<Roll>(RollValueComparer.Instance), found);
        RollComboCache[k][new Roll(roll)] = found;
        return found;
    }

    private static void Choose(int k, Roll roll, int from, Roll taken, HashSet<Roll> seen, List<Roll> found)
    {
        if (taken.Count == k)
        {
            if (!seen.Contains(taken))
            {
                found.Add(new Roll(taken));
                seen.Add(found[^1]);
            }

            return;
        }

        for (var i = from; i <= roll.Count - (k - taken.Count); i++)
        {
            taken.Add(roll[i]);
            Choose(k, roll, i + 1, taken, seen, found);
            taken.RemoveAt(taken.Count - 1);
        }
    }
}
