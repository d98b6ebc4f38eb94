using Protocol.Lobby;

namespace Components.Events;

/// <summary>The timed events that are on, one of each kind, in the order in which they came.</summary>
public sealed class ActiveEvents(Clock clock)
{
    private readonly Live<int> _notifications = new();

    public LiveList<ActiveEvent> Events { get; } = new();

    /// <summary>The event whose screen is open.</summary>
    public ActiveEvent? SelectedEvent { get; private set; }

    /// <summary>How many have news for the player; the badge on their tab.</summary>
    public ILive<int> EventNotifications => _notifications;

    public ActiveEvent? Find(EventTypeId type) => Events.FirstOrDefault(one => one.Type == type);

    /// <summary>Brings the list to what the server has told. What it doesn't name any more is over.</summary>
    public void Sync(IReadOnlyList<EventEntry> entries)
    {
        var over = Events.ToList();
        var news = 0;
        foreach (var entry in entries)
        {
            if (Find(entry.Type) is { } known)
            {
                known.Take(entry);
                over.Remove(known);
                if (!known.Visited || entry.Status == EventStatus.GetReward)
                    news++;
                continue;
            }
            var added = new ActiveEvent(entry.Type, clock);
            added.Take(entry);
            Events.Add(added);
            news++;
        }
        foreach (var gone in over)
            Events.Remove(gone);
        _notifications.Value = news;
    }

    /// <summary>The player opens one.</summary>
    public ActiveEvent Select(EventTypeId type)
    {
        SelectedEvent = Find(type) ?? throw new InvalidOperationException($"{type} isn't on.");
        if (!SelectedEvent.Visited)
        {
            SelectedEvent.Visited = true;
            _notifications.Value = Math.Max(0, _notifications.Value - 1);
        }
        return SelectedEvent;
    }

    public void Deselect() => SelectedEvent = null;

    /// <summary>The player sees all of them. Only waiting rewards are still news.</summary>
    public void VisitAll()
    {
        foreach (var one in Events)
            one.Visited = true;
        _notifications.Value = Events.Count(one => one.Status.Value == EventStatus.GetReward);
    }
}

public sealed class HandleActiveEventsCommand(ActiveEvents events) : MessageCommand<EventsNews>
{
    public override void Hear(EventsNews news) => events.Sync(news.Events);
}
