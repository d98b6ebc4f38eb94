namespace GameLogic;

/// <summary>The die that is being moved.</summary>
public sealed class DieInteractionAction
{
    /// <summary>Desk row that it is taken back from.</summary>
    public int RowIndex { get; set; }
    public int DieIndexInRoll { get; set; }
    public int DieIndexInRow { get; set; }
    public int DieValue { get; set; }

    /// <summary>True to set it aside, false to put it back, null for the opposite of how it lies.</summary>
    public bool? IsUsed { get; set; }
}
