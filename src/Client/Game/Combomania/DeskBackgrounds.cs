namespace Game.Combomania;

/// <summary>The places of the desk that the event has marked: in each row so many from its first one.</summary>
public sealed class DeskBackgrounds
{
    private readonly Live<int[]> _marks = new([]);

    public ILive<int[]> Marks => _marks;

    /// <summary>The marks may be seen now: it is the player's own turn.</summary>
    public Live<bool> ShowCustomBackgrounds { get; } = new();

    public void SetRowBackgrounds(int[] marks) => _marks.Value = marks;

    public bool IsMarked(int row, int place) => row < _marks.Value.Length && place < _marks.Value[row];
}
