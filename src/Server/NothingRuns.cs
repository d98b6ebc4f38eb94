using Server.Matches;

namespace Server;

/// <summary>No timed event is on.</summary>
internal sealed class NothingRuns : ITimedEvents
{
    public string? Combomania => null;
}
