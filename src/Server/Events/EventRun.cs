using Protocol;
using Protocol.Lobby;

namespace Server.Events;

/// <summary>One run of a timed event, from its beginning to its end.</summary>
/// <param name="Id">No other run of this event ever has it.</param>
public sealed record EventRun(EventTypeId Type, int Id, string AssetName, DateTimeOffset Start, DateTimeOffset End)
{
    /// <summary>How it stands in a player's list.</summary>
    public EventEntry Entry(DateTimeOffset today, EventStatus status = EventStatus.Current) =>
        new(Id, Type, status, AssetName, today.SecondsTo(End));
}
