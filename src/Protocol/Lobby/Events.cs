namespace Protocol.Lobby;

public enum EventStatus
{
    Current = 0,

    /// <summary>Announced; the time left is that until its beginning.</summary>
    Future = 1,

    /// <summary>A reward waits to be claimed.</summary>
    GetReward = 2,
}

/// <summary>Asks for the list once more; it comes as <see cref="EventsNews"/>, before the answer.</summary>
[Request(NetworkCodes.Master.GetActiveEvents)]
public sealed record AskForEvents;

/// <summary>All timed events that are on for the player. What isn't in the list is over.</summary>
[Event(NetworkCodes.Master.GetActiveEvents)]
public sealed record EventsNews(IReadOnlyList<EventEntry> Events);

/// <param name="UniqueId">Another one means that the event has begun anew.</param>
/// <param name="AssetName">Chooses the look of this run.</param>
/// <param name="TimeLeft">Seconds.</param>
public sealed record EventEntry(
    int UniqueId, EventTypeId Type, EventStatus Status = EventStatus.Current, string AssetName = "", int TimeLeft = 0, bool ShowForcibly = false);
