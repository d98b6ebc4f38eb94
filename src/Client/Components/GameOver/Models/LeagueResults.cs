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
public interface ILeagueResults
{
    /// <summary>Within <see cref="CurrentLeague"/>, as the show begins.</summary>
    int StarsInitial { get; set; }

    /// <summary>Within <see cref="NextLeague"/>, as it ends.</summary>
    int StarsFinal { get; set; }
    int CurrentLeague { get; set; }
    int NextLeague { get; set; }
    StarsChangeType StarsChangeType { get; set; }

    /// <summary>Won or lost in the match, in whatever league.</summary>
    int StarsChange { get; set; }
}

/// <summary>The same, to be watched.</summary>
public interface IReactiveLeagueResults
{
    ILive<int> StarsInitial { get; }
    ILive<int> StarsFinal { get; }
    ILive<int> CurrentLeague { get; }
    ILive<int> NextLeague { get; }
    ILive<StarsChangeType> StarsChangeType { get; }
    ILive<int> StarsChange { get; }
}

public sealed class LeagueResults : ILeagueResults, IReactiveLeagueResults
{
    private readonly Live<int> _starsInitial = new();
    private readonly Live<int> _starsFinal = new();
    private readonly Live<int> _currentLeague = new();
    private readonly Live<int> _nextLeague = new();
    private readonly Live<StarsChangeType> _starsChangeType = new();
    private readonly Live<int> _starsChange = new();

    public int StarsInitial { get => _starsInitial.Value; set => _starsInitial.Value = value; }
    public int StarsFinal { get => _starsFinal.Value; set => _starsFinal.Value = value; }
    public int CurrentLeague { get => _currentLeague.Value; set => _currentLeague.Value = value; }
    public int NextLeague { get => _nextLeague.Value; set => _nextLeague.Value = value; }
    public StarsChangeType StarsChangeType { get => _starsChangeType.Value; set => _starsChangeType.Value = value; }
    public int StarsChange { get => _starsChange.Value; set => _starsChange.Value = value; }

    ILive<int> IReactiveLeagueResults.StarsInitial => _starsInitial;
    ILive<int> IReactiveLeagueResults.StarsFinal => _starsFinal;
    ILive<int> IReactiveLeagueResults.CurrentLeague => _currentLeague;
    ILive<int> IReactiveLeagueResults.NextLeague => _nextLeague;
    ILive<StarsChangeType> IReactiveLeagueResults.StarsChangeType => _starsChangeType;
    ILive<int> IReactiveLeagueResults.StarsChange => _starsChange;
}
