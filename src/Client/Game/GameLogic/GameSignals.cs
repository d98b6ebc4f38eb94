namespace GameLogic;

/// <summary>The match has entered another state. One object for all changes: read it at once.</summary>
public sealed class StateChangedSignal
{
    public GameModelState State { get; set; }
}

/// <summary>The cup was tapped: roll, or accept a lost roll.</summary>
public sealed class RandomRollSignal;

/// <summary>The thrown dice lie still.</summary>
public sealed class EndRollSignal;

/// <summary>A die of the roll was tapped.</summary>
public sealed class PickTheDieSignal
{
    /// <summary>In the roll.</summary>
    public int index;
}

/// <summary>The server says where a die of the roll lies.</summary>
public sealed class RenderDiePickSignal(int index, int value, bool isPicked)
{
    /// <summary>In the roll.</summary>
    public int Index => index;
    public int Value => value;
    public bool IsPicked => isPicked;
}

/// <summary>A die on the desk was tapped.</summary>
public sealed class RemoveDieFromRowSignal
{
    public int dieIndex;
    public int rowIndex;
}

/// <summary>The player banks.</summary>
public sealed class CollectSignal;

public sealed class AdditionalRollSignal;

public sealed class DoublePointsSignal;

/// <summary>The player cancels a lost roll.</summary>
public sealed class UnDobrixSignal;

/// <summary>Opens the question whether to ask the opponent for friendship.</summary>
public sealed class AddFriendPopupSignal;

public sealed class AddFriendSignal;

/// <summary>Closes the settings at the table.</summary>
public sealed class CloseSettings
{
    public static CloseSettings Instance { get; } = new();
}
