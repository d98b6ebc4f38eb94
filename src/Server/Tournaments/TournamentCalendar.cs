using System.Globalization;
using Server.Settings;

namespace Server.Tournaments;

/// <summary>Which tournaments run when. One follows the other, also while no server does.</summary>
/// <param name="started">When the server was started for the first time.</param>
/// <param name="length">Of each tournament; null for what the settings say.</param>
internal sealed class TournamentCalendar(TournamentSettings settings, DateTimeOffset started, TimeSpan? length)
{
    /// <summary>A new player finds them under way, and they don't all end together.</summary>
    private static readonly TimeSpan _between = TimeSpan.FromHours(5);

    /// <summary>One of each kind, in their order.</summary>
    public IReadOnlyList<TournamentRun> At(DateTimeOffset today) =>
        [.. settings.Kinds.OrderBy(kind => kind.Order).Select(kind => At(kind, today))];

    /// <summary>The tournament with this id, whenever it ran; null when there can be none.</summary>
    public TournamentRun? Find(string id)
    {
        var parts = id.TrimStart('t').Split('-');
        return parts.Length == 2
            && int.TryParse(parts[1], CultureInfo.InvariantCulture, out var order)
            && settings.Kinds.FirstOrDefault(kind => kind.Order == order) is { } kind
            && long.TryParse(parts[0], CultureInfo.InvariantCulture, out var start)
                ? Of(kind, DateTimeOffset.FromUnixTimeMilliseconds(start))
                : null;
    }

    /// <summary>When the next one begins.</summary>
    public DateTimeOffset Next(DateTimeOffset today) => At(today).Min(run => run.End);

    private TournamentRun At(TournamentSettings.Kind kind, DateTimeOffset today) =>
        Of(kind, new Accounts.Calendar(started - ((kind.Order + 1) * _between), LengthOf(kind)).End(today) - LengthOf(kind));

    private TournamentRun Of(TournamentSettings.Kind kind, DateTimeOffset start) => new(kind, start, start + LengthOf(kind));

    private TimeSpan LengthOf(TournamentSettings.Kind kind) => length ?? TimeSpan.FromHours(kind.Hours);
}
