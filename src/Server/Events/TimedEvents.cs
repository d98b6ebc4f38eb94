using Protocol;
using Protocol.Lobby;
using Server.Accounts;
using Server.Lobby;
using Server.Matches;
using Server.Rewards;

namespace Server.Events;

/// <summary>The timed events as each player finds them.</summary>
internal sealed class TimedEvents(EventCalendar calendar, AccountBook accounts, IReadOnlyList<ITimedEvent> events) : ILobbyNews, ICountsMatches, ITimedEvents
{
    public string? CombomaniaAt(int level) =>
        events.Any(one => one.Type == EventTypeId.ComboMania) && calendar.IsOpen(EventTypeId.ComboMania, level) ? calendar.Now(EventTypeId.ComboMania).AssetName : null;

    /// <summary>The player as he is now, with everything settled that has ended. Whoever answers for an event begins with this.</summary>
    public Account Current(int playerId)
    {
        var player = accounts.Get(playerId);
        var now = Enter(player);
        return ReferenceEquals(now, player) ? player : accounts.Change(playerId, _ => now);
    }

    /// <summary>Tells a player's client what is on.</summary>
    public void Tell(Session session)
    {
        var news = NewsFor(Current(session.PlayerId));
        session.KnownEvents = Content(news);
        session.Tell(news);
    }

    public void Greet(Session session) => Tell(session);

    public void Tell(Session session, bool isEntering)
    {
        if (Content(NewsFor(Current(session.PlayerId))) != session.KnownEvents)
            Tell(session);
    }

    public DateTimeOffset? NextAt(Account player)
    {
        var today = calendar.Today;
        var ends = NewsFor(player).Events.Select(entry => today.AddSeconds(entry.TimeLeft)).Where(end => end > today).ToList();
        return ends.Count == 0 ? null : ends.Min();
    }

    public Account Count(Account player, MatchResult match)
    {
        player = Enter(player);
        foreach (var (one, run) in For(player))
            player = one.Count(player, run, match);
        return player;
    }

    public void Counted(Account player, MatchResult match)
    {
        foreach (var (one, run) in For(player))
            one.Counted(player, run, match);
    }

    private static string Content(EventsNews news) => string.Join(' ', news.Events.Select(entry => $"{entry.UniqueId} {entry.Type} {entry.Status} {entry.AssetName}"));

    /// <summary>Whatever has ended meanwhile, what it has brought comes in one gift.</summary>
    private Account Enter(Account player)
    {
        var untold = player.Untold.Count;
        foreach (var (one, run) in For(player))
            player = one.Enter(player, run);
        player = Treasury.Join(player, untold);
        return player.Untold.Count == untold ? player : player with { Untold = [.. player.Untold.Take(untold), player.Untold[^1] with { IsFromEvents = true }] };
    }

    private EventsNews NewsFor(Account player) => new([.. For(player).Select(one => one.Event.EntryFor(player, one.Run, calendar.Today)).OfType<EventEntry>()]);

    private IEnumerable<(ITimedEvent Event, EventRun Run)> For(Account player) =>
        events.Where(one => calendar.IsOpen(one.Type, player.Level)).Select(one => (one, calendar.Now(one.Type)));
}
