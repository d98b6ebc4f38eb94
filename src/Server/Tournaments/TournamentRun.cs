using System.Globalization;
using Server.Settings;

namespace Server.Tournaments;

/// <summary>One tournament from its begin to its end.</summary>
internal sealed record TournamentRun(TournamentSettings.Kind Kind, DateTimeOffset Start, DateTimeOffset End)
{
    /// <summary>Matches that were under way at the end count if they are over by then.</summary>
    public static readonly TimeSpan Overtime = TimeSpan.FromMinutes(5);

    public string Id { get; } = string.Create(CultureInfo.InvariantCulture, $"t{Start.ToUnixTimeMilliseconds()}-{Kind.Order}");

    /// <summary>From then on the places are final.</summary>
    public DateTimeOffset Closes => End + Overtime;
}
