namespace Components.GameOver;

/// <summary>How the stars move after a duel.</summary>
public enum StarsChangeType
{
    /// <summary>There are none to move: a legend stays a legend.</summary>
    StarsEmpty = 0,
    StarsUp = 1,
    StarsDown = 2,

    /// <summary>Into the next league.</summary>
    LevelUp = 3,

    /// <summary>Into the league below. Results show a drop as <see cref="StarsDown"/> in the new league instead.</summary>
    LevelDown = 4,

    /// <summary>Into the top league, which counts no stars.</summary>
    Legend = 5,
}

/// <summary>What a match has done to the player's place on the ladder.</summary>
public sealed class LeagueResults
{
    /// <summary>Within <see cref="CurrentLeague"/>, as the show begins.</summary>
    public Live<int> StarsInitial { get; } = new();

    /// <summary>Within <see cref="NextLeague"/>, as it ends.</summary>
    public Live<int> StarsFinal { get; } = new();
    public Live<int> CurrentLeague { get; } = new();
    public Live<int> NextLeague { get; } = new();
    public Live<StarsChangeType> StarsChangeType { get; } = new();

    /// <summary>Won or lost in the match, in whatever league.</summary>
    public Live<int> StarsChange { get; } = new();
}
