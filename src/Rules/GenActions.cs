namespace GameLogic;

/// <summary>Finds and scores every set of dice that a player may set aside from a roll.</summary>
public sealed class GenActions(Dice dice)
{
    private readonly Dictionary<Roll, List<DobrixAction>> GenCache = new(RollValueComparer.Instance);
    private readonly Dice _dice = dice;

    /// <summary>The action that scores most; the earliest, and so the one with the fewest dice, among equals.</summary>
    public static DobrixAction MaxAction(IReadOnlyList<DobrixAction> actions)
    {
        var best = actions[0];
        foreach (var action in actions)
            if (action > best)
                best = action;
        return best;
    }

    /// <param name="roll">At most six values.</param>
    /// <returns>A new list: small sets first, each set of values once.</returns>
    public List<DobrixAction> GenerateActions(Roll roll)
    {
        if (!GenCache.TryGetValue(roll, out var actions))
            GenCache[new Roll(roll)] = actions = FindActions(roll);
        return [.. actions];
    }

    /// <summary>The score of the whole roll; 0 when any die does not score.</summary>
    public int ValidScore(Roll roll) => Scoring.Of(roll);

    private List<DobrixAction> FindActions(Roll roll)
    {
        var actions = new List<DobrixAction>();
        for (var size = 1; size <= roll.Count; size++)
            foreach (var combination in _dice.RollCombinations(size, roll))
                if (ValidScore(combination) is var score and > 0)
                    actions.Add(new DobrixAction(score, size == roll.Count ? 6 : roll.Count - size, combination));
        return actions;
    }
}
