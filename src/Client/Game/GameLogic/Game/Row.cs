namespace GameLogic;

/// <summary>One row of the desk: the dice that the active player has set aside from one throw.</summary>
public interface IRow
{
    /// <summary>What the row is shown to be worth.</summary>
    int Score { get; set; }

    /// <summary>Every die of the row scores.</summary>
    bool IsValid { get; set; }

    /// <summary>The groups that score together.</summary>
    LiveList<RowItem> RowItems { get; }

    /// <summary>By rising value.</summary>
    LiveList<Die> Dice { get; }

    /// <summary>Splits the row into its groups, which join those already there: clear them first.</summary>
    /// <param name="roll">The values of the row's dice.</param>
    void RefreshRowItems(Roll roll);
}

public sealed class Row : IRow
{
    public int Score { get; set; }
    public bool IsValid { get; set; }
    public LiveList<Die> DiceReactive { get; } = new();
    public LiveList<RowItem> RowItemsReactive { get; } = new();

    public LiveList<Die> Dice => DiceReactive;
    public LiveList<RowItem> RowItems => RowItemsReactive;

    public void RefreshRowItems(Roll roll)
    {
        List<RowItem> items = [.. RowItems];
        var known = items.Count;
        RowCombinations.FillCombinations(roll, Dice, items);
        foreach (var item in items.Skip(known))
            RowItems.Add(item);
    }

    /// <inheritdoc cref="RowCombinations.GetCombinationStartIndex"/>
    public int GetCombinationStartIndex(Roll group) => RowCombinations.GetCombinationStartIndex(group, Dice, RowItems);

    /// <summary>The row as the server is told it: the dice 1, 1, 5 are "115".</summary>
    public override string ToString() => string.Concat(Dice);
}
