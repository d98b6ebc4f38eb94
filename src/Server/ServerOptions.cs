namespace Server;

/// <summary>How a server is run. Without any of it a server plays by the settings files.</summary>
public sealed record ServerOptions
{
    /// <summary>Where accounts are kept; made when it is not there.</summary>
    public required string DataFolder { get; init; }

    /// <summary>The assets that clients may fetch; by default those beside the program.</summary>
    public string AssetsFolder { get; init; } = Path.Combine(AppContext.BaseDirectory, "assets");

    /// <summary>How long the server waits for somebody before it ends; null to stay for good.</summary>
    public TimeSpan? EndsWhenAloneFor { get; init; }

    /// <summary>While this holds, a server stays that would end for lack of players.</summary>
    public Func<bool>? IsNeeded { get; init; }

    /// <summary>As soon as this holds, the server ends whoever plays, since another one needs its accounts.</summary>
    public Func<bool>? MakesWay { get; init; }

    /// <summary>The name and port by which other machines reach the server at present; null where they can't.</summary>
    public Func<(string Host, int Port)?>? ReachedAs { get; init; }

    /// <summary>Clients below it are asked to update; null lets all in.</summary>
    public Version? LowestVersion { get; init; }

    /// <summary>How long a lonely player waits for one run by the server; null to wait for people only.</summary>
    public TimeSpan? ComputerJoinsAfter { get; init; } = TimeSpan.FromSeconds(15);

    /// <summary>The same where nobody else is logged in, so that no people can come; null for no difference.</summary>
    public TimeSpan? ComputerJoinsOnlyPlayerAfter { get; init; }

    /// <summary>
    /// Other threads bring what was written to the disk itself before a player hears of it. Off in tests, which don't
    /// outlive a power cut.
    /// </summary>
    public bool HasHelpers { get; init; }

    /// <summary>The same dice each time; null for real chance.</summary>
    public int? Seed { get; init; }

    /// <summary>For trying out what else takes weeks: the length of a league season.</summary>
    public TimeSpan? LeagueSeason { get; init; }

    /// <summary>For trying out what else takes a day: the length of every tournament.</summary>
    public TimeSpan? TournamentLength { get; init; }

    /// <summary>The same for timed events: the length of every run. What players wait for within one is shortened alike.</summary>
    public TimeSpan? EventLength { get; init; }

    /// <summary>For trying out what else takes weeks: the length of a season of the season pass.</summary>
    public TimeSpan? PassSeason { get; init; }

    /// <summary>For trying out what else takes weeks: every finished match raises the player's level.</summary>
    public bool RaisesLevels { get; init; }

    /// <summary>Shows adverts that nobody has chosen. There is no service for them yet.</summary>
    public bool ShowsAdvertsBetweenMatches { get; init; }
}
