namespace Components.Common;

/// <summary>
/// The leagues that players climb. The server counts only a player's stars of the season, his progress; here it becomes
/// a league, the stars within it and a rank. The last league, that of the legends, has no ranks.
/// </summary>
public sealed class LadderSystem(Clock clock)
{
    private readonly AutoStartingTimer _season = new(clock);

    /// <summary>The lowest first; empty until the server's settings are there.</summary>
    public LiveList<League> Leagues { get; } = new();

    /// <summary>Seconds until the season ends.</summary>
    public int TimeLeft { get => _season.TimeLeft; set => _season.TimeLeft = value; }
    public ILive<int> TimeLeftReactive => _season.TimeLeftReactive;
    public ILive<bool> IsTimerRunning => _season.IsRunning;

    /// <summary>The highest league that the player has reached in this season. His account remembers it.</summary>
    public int MaxLeagueIndexReceived { get; private set; }

    public League GetLeagueByProgress(int progress)
    {
        var total = 0;
        foreach (var league in Leagues)
            if ((total += league.TotalStars) > progress)
                return league;
        return Leagues is [.., var highest] ? highest : new League();
    }

    /// <summary>The stars that the player has within the league.</summary>
    public int GetStarsPerLeague(League league, int progress) => progress - GetStarsForLeague(league);

    /// <summary>The stars with which the league begins.</summary>
    public int GetStarsForLeague(League league) => Leagues.TakeWhile(other => other.Id != league.Id).Sum(other => other.TotalStars);

    /// <summary>Falls as the stars within the league grow.</summary>
    public int GetRank(League league, int stars) => league.TotalStars - stars;

    public bool IsLegend(int leagueId) => Leagues is [.., var highest] && highest.Id == leagueId;

    public League GetLeagueById(int id) => Leagues.FirstOrDefault(league => league.Id == id) ?? GetLeagueByProgress(0);

    /// <summary>All that is shown of a progress. The rank is -1 where there is none.</summary>
    public (League League, int Stars, int Rank) GetStanding(int progress)
    {
        var league = GetLeagueByProgress(progress);
        var stars = GetStarsPerLeague(league, progress);
        return (league, stars, IsLegend(league.Id) ? -1 : GetRank(league, stars));
    }

    public void TryUpdateMaxLeague(int leagueId) => MaxLeagueIndexReceived = Math.Max(MaxLeagueIndexReceived, leagueId);

    /// <summary>A new season begins.</summary>
    public void ResetMaxLeague() => MaxLeagueIndexReceived = 0;
}
