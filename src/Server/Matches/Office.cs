using Server.Settings;

namespace Server.Matches;

/// <summary>What all referees work with.</summary>
/// <param name="ComputerJoinsAfter">How long a lonely player waits for one run by the server; null to wait for people only.</param>
public sealed record Office(
    ServerSettings Settings,
    IMatchAccounts Accounts,
    ITournaments Tournaments,
    ITimedEvents Events,
    IMatchTimers Timers,
    IChance Chance,
    TimeSpan? ComputerJoinsAfter)
{
    /// <summary>How long instead, while nobody else is logged in who could come; null while somebody is.</summary>
    public Func<TimeSpan?> ComputerJoinsOnlyPlayerAfter { get; init; } = () => null;
}
