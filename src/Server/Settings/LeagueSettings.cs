namespace Server.Settings;

/// <summary>The ladder of leagues, lowest first, and how long a season of it lasts.</summary>
/// <param name="RivalStars">What the server's own players among the ten best have at its end.</param>
public sealed record LeagueSettings(int SeasonDays, LeagueSettings.Span RivalStars, IReadOnlyList<League> Leagues)
{
    /// <summary>A result has no room for more in a row.</summary>
    private const int MostStars = 10;

    /// <param name="Most">Of the first one; they lie evenly between.</param>
    public sealed record Span(int Most, int Least);

    /// <summary>The league in which a player with so many stars stands; the last one has no end.</summary>
    public League Of(int stars)
    {
        foreach (var league in Leagues)
        {
            stars -= league.TotalStars;
            if (stars < 0)
                return league;
        }

        return Leagues[^1];
    }

    internal void Check(SettingsCheck check)
    {
        check.Lasts("seasonDays", SeasonDays);
        check.That(RivalStars.Least > 0 && RivalStars.Most >= RivalStars.Least, "rivalStars", "must be above 0, the most first");
        check.That(Leagues.Count > 1, "leagues", "needs at least two leagues");
        check.Unique("leagues", Leagues, league => league.Id);
        check.Each("leagues", Leagues, league => league.TotalStars is > 0 and <= MostStars, $"TotalStars must be from 1 to {MostStars}");
    }
}
