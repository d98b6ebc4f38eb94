namespace GameLogic;

/// <summary>The rows of the current turn. They are emptied and never replaced.</summary>
public sealed class Desk
{
    private const int RowsOnDesk = 6;

    private readonly Row[] _rows = [.. Enumerable.Range(0, RowsOnDesk).Select(_ => new Row())];

    public IReadOnlyList<IRow> Rows => _rows;

    /// <summary>Index of the row being filled.</summary>
    public int CurrentLevel { get; set; }

    /// <summary>Null when the level is beyond the desk.</summary>
    public IRow? GetCurrentRow() => CurrentLevel >= 0 && CurrentLevel < _rows.Length ? _rows[CurrentLevel] : null;

    public void Clear()
    {
        CurrentLevel = 0;
        foreach (var row in _rows)
        {
            row.Score = 0;
            row.IsValid = false;
            row.Dice.Clear();
            row.RowItems.Clear();
        }
    }
}
