namespace GameUI;

/// <summary>Gives single places of the desk another look while an event runs.</summary>
public interface IRowPlaceholderBackgroundsView
{
    /// <param name="sprite">Null for the usual look.</param>
    void SetUniqueSpritesAt(int rowIndex, int columnIndex, Sprite? sprite);

    /// <summary>All places look as usual.</summary>
    void ResetBackgrounds();
}

public sealed class RowPlaceholderBackgroundsView(DeskView desk) : IRowPlaceholderBackgroundsView
{
    private readonly RowPlaceholdersBackgroundView[] _backgroundPlaceholders = [.. desk.Rows.Select(row => new RowPlaceholdersBackgroundView(row.Backgrounds))];

    public void SetUniqueSpritesAt(int rowIndex, int columnIndex, Sprite? sprite)
    {
        if (rowIndex < _backgroundPlaceholders.Length)
            _backgroundPlaceholders[rowIndex].SetUniqueBackgroundAt(columnIndex, sprite);
    }

    public void ResetBackgrounds()
    {
        foreach (var row in _backgroundPlaceholders)
            row.SetUniqueBackgroundAt([.. Enumerable.Range(0, RowView.Places)], null);
    }
}

/// <summary>The places of one row.</summary>
public sealed class RowPlaceholdersBackgroundView(IReadOnlyList<Image> rowBackgrounds)
{
    private readonly Sprite? _defaultBackgroundSprite = rowBackgrounds[0].Sprite;

    public void SetUniqueBackgroundAt(int index, Sprite? sprite)
    {
        if (index < rowBackgrounds.Count)
            rowBackgrounds[index].Sprite = sprite ?? _defaultBackgroundSprite;
    }

    public void SetUniqueBackgroundAt(int[] indices, Sprite? sprite)
    {
        foreach (var index in indices)
            SetUniqueBackgroundAt(index, sprite);
    }
}
