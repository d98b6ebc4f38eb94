using Protocol;
using Protocol.Lobby;
using Server.Accounts;
using Server.Matches;

namespace Server.Events;

/// <summary>
/// One timed event: what happens in it to a player's account. The class is found by itself, and is the only one of its
/// kind; its constructor asks for what it needs. Players have the event as soon as the class is there.
/// </summary>
public interface ITimedEvent
{
    EventTypeId Type { get; }

    /// <summary>
    /// Brings a player into the run that is on now: credits what he has earned in an earlier one and not taken, and begins
    /// anew. It is called before everything else that concerns him, so nobody has to be there when a run ends.
    /// </summary>
    /// <returns>The same object when there is nothing to do.</returns>
    Account Enter(Account player, EventRun run) => player;

    /// <summary>Counts a match that has ended, inside the change that books its result. Practice counts as well, and so do matches that he left: look at them.</summary>
    Account Count(Account player, EventRun run, MatchResult match) => player;

    /// <summary>The match is counted and on disk. What the player is told here, he hears before he sees the result.</summary>
    void Counted(Account player, EventRun run, MatchResult match) { }

    /// <summary>How the event stands in a player's list. Null leaves it out.</summary>
    EventEntry? EntryFor(Account player, EventRun run, DateTimeOffset today) => run.Entry(today);
}
