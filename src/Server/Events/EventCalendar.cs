using Protocol;
using Server.Accounts;
using Server.Loop;
using Server.Settings;

namespace Server.Events;

/// <summary>
/// When the timed events run: each one again and again by the clock, the same for all players, and also while no server
/// is there. Nothing is kept of a run. Its number tells when it began, so it can be found again at any time.
/// </summary>
public sealed class EventCalendar(ServerOptions options, ServerSettings settings, AccountBook accounts, ServerLoop loop)
{
    private static readonly DateTimeOffset _first = new(2020, 1, 1, 0, 0, 0, TimeSpan.Zero);

    public DateTimeOffset Today => loop.Today;

    /// <summary>The run that is on now.</summary>
    public EventRun Now(EventTypeId type) => At(type, Today);

    /// <summary>The run with a number, which may be over; null for 0, the number of none.</summary>
    public EventRun? Find(EventTypeId type, int id) => id == 0 ? null : At(type, _first.AddSeconds(id + 0.5));

    /// <summary>The run that was on at a time.</summary>
    public EventRun At(EventTypeId type, DateTimeOffset time)
    {
        var rules = Rules(type);
        var runs = new Calendar(accounts.Started - (rules.HoursBefore * Pace(type) * TimeSpan.FromHours(1)), Length(type));
        var (start, end) = (runs.Start(time), runs.End(time));
        return new EventRun(type, IdAt(start), rules.AssetName, start, end);
    }

    /// <summary>A number as runs have it, for something that begins now, within a run.</summary>
    public int NewId() => IdAt(Today);

    /// <summary>Whether players of this level have the event.</summary>
    public bool IsOpen(EventTypeId type, int level) => level >= Rules(type).Level;

    /// <summary>1, or less where runs are made short to try them out. What a player waits for within a run is shortened alike.</summary>
    public double Pace(EventTypeId type) => Length(type) / TimeSpan.FromHours(Rules(type).Hours);

    /// <summary>The nearest whole second: up to half a second before that time, or after it.</summary>
    private static int IdAt(DateTimeOffset time) => (int)Math.Round((time - _first).TotalSeconds);

    private TimeSpan Length(EventTypeId type) => options.EventLength ?? TimeSpan.FromHours(Rules(type).Hours);

    private EventSettings.Run Rules(EventTypeId type) => settings.Events.Runs.First(run => run.Type == type);
}
