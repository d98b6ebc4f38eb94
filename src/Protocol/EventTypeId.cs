namespace Protocol;

/// <summary>The timed events, one of each kind at most.</summary>
public enum EventTypeId
{
    /// <summary>The lift with a gift on every floor.</summary>
    TheGrandHotel = 0,

    /// <summary>The race of horses.</summary>
    DiceDerby = 1,
    ComboMania = 2,

    /// <summary>The pier of gifts.</summary>
    EndlessRewards = 3,
    PiggyBank = 4,
}
