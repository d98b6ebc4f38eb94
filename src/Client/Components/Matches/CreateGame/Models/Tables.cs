using System.Text.Json.Serialization;

namespace Components.CreateGame;

/// <summary>A table at which matches are played, as the server's settings have it. What a player is shown beside that is worked out here.</summary>
public abstract class AbstractTable
{
    public int Id { get; init; }

    /// <summary>Key of its name.</summary>
    public string Name { get; init; } = "";

    /// <summary>The player's level that opens it.</summary>
    public int Level { get; init; }
    public int Bet { get; init; }

    /// <summary>Asset name of its picture.</summary>
    public string Preview { get; init; } = "";

    [JsonIgnore]
    public bool IsLocked { get; set; }

    /// <summary>What a win may bring.</summary>
    [JsonIgnore]
    public List<Reward> Rewards { get; } = [];
}

public class StandardTable : AbstractTable;

public sealed class DuelTable : StandardTable
{
    public const int PracticeModeId = 0;

    /// <summary>By rising points.</summary>
    public IReadOnlyList<DuelChestReward> Chests { get; init; } = [];

    /// <summary>What a win changes in the stars of the league.</summary>
    public int DeltaStarsWin { get; set; }

    /// <inheritdoc cref="DeltaStarsWin"/>
    public int DeltaStarsLose { get; set; }

    /// <summary>Points for the season.</summary>
    public int DobrixPointsWin { get; init; }
    public int DobrixPointsLose { get; init; }

    /// <summary>When the league's own part of the stars counts.</summary>
    [JsonIgnore]
    public string WinType { get; set; } = "";

    [JsonIgnore]
    public string LoseType { get; set; } = "";

    /// <summary>In this league a second defeat in a row costs more.</summary>
    [JsonIgnore]
    public bool AdditionalLosePenalty { get; set; }

    /// <summary>Nothing is at stake.</summary>
    [JsonIgnore]
    public bool PracticeTable => Id == PracticeModeId;
}

/// <summary>How many stakes a risk match pays, and the score that it takes.</summary>
public sealed class Multiplier
{
    public float Coef { get; init; }
    public int ScoreWithPowerDice { get; init; }
    public int ScoreWithoutPowerDice { get; init; }
    public bool Extra { get; init; }

    /// <summary>The lock in front of it.</summary>
    [JsonIgnore]
    public FeatureType FeatureType { get; set; }
}
