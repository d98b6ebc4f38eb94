using Server.Settings;

namespace Server.Matches.Stages;

/// <summary>The time a player has for his next action.</summary>
/// <param name="seconds">What players are told; 0 for no limit.</param>
internal sealed class TurnClock(IMatchTimers timers, MatchSettings.Times times, int seconds, Action timeOut)
{
    private IDisposable? _limit;
    private TimeSpan _since;

    /// <summary>Whole seconds left, as the player's own clock shows them.</summary>
    public int SecondsLeft => Math.Max(0, (int)Math.Ceiling(seconds - (timers.Now - _since).TotalSeconds));

    /// <summary>Gives the full time from now on.</summary>
    /// <param name="extra">Seconds that the player is not told of.</param>
    public void Restart(double extra = 0)
    {
        Stop();
        _since = timers.Now;
        if (seconds > 0)
            _limit = timers.After(TimeSpan.FromSeconds(seconds + times.Overtime + extra), timeOut);
    }

    public void Stop() => _limit?.Dispose();
}
