namespace GameLogic;

/// <summary>One round of a player's scoreboard.</summary>
public interface IRound
{
    /// <summary>The power die for six more dice was used.</summary>
    bool AdditionalRoll { get; set; }

    /// <summary>The power die that doubles the points was used.</summary>
    bool DoublePoints { get; set; }

    /// <summary>Lost by a roll in which no die scored.</summary>
    bool Dobrix { get; set; }

    /// <summary>A lost roll was cancelled with a power die.</summary>
    bool UnDobrix { get; set; }

    /// <summary>From 1.</summary>
    int Number { get; set; }

    /// <summary>Below zero for a penalty.</summary>
    int Score { get; set; }

    /// <summary>It is being played.</summary>
    bool IsActive { get; set; }
}

public sealed class Round(int number) : IRound
{
    public Live<int> ScoreReactive { get; } = new();
    public Live<bool> DobrixReactive { get; } = new();
    public Live<bool> UnDobrixReactive { get; } = new();
    public Live<bool> AdditionalRollReactive { get; } = new();
    public Live<bool> DoublePointsReactive { get; } = new();
    public Live<bool> IsActiveReactive { get; } = new();

    public int Number { get; set; } = number;
    public int Score { get => ScoreReactive.Value; set => ScoreReactive.Value = value; }
    public bool Dobrix { get => DobrixReactive.Value; set => DobrixReactive.Value = value; }
    public bool UnDobrix { get => UnDobrixReactive.Value; set => UnDobrixReactive.Value = value; }
    public bool AdditionalRoll { get => AdditionalRollReactive.Value; set => AdditionalRollReactive.Value = value; }
    public bool DoublePoints { get => DoublePointsReactive.Value; set => DoublePointsReactive.Value = value; }
    public bool IsActive { get => IsActiveReactive.Value; set => IsActiveReactive.Value = value; }
}
