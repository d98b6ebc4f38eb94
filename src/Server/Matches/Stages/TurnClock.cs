using Server.Settings;

namespace Server.Matches.Stages;

/// <summary>The time a player has for his next action.</summary>
/// <param name="seconds">What players are told; 0 for no limit.</param>
internal sealed class TurnClock(IMatchTimers timers, MatchSettings.Times times, int seconds, Action timeOut)
{
    private IDisposable? _alarm;
    private TimeSpan _rings;
    private TimeSpan _since;
    private TimeSpan _end;

    /// <summary>Whole seconds left, as the player's own clock shows them.</summary>
    public int SecondsLeft => Math.Max(0, (int)Math.Ceiling(seconds - (timers.Now - _since).TotalSeconds));

    /// <summary>Gives the full time from now on.</summary>
    /// <param name="extra">Seconds that the player is not told of.</param>
    public void Restart(double extra = 0)
    {
        _since = timers.Now;
        _end = _since + TimeSpan.FromSeconds(seconds + times.Overtime + extra);

        // Nearly every action comes in time, and thousands of matches would each set an alarm for it: so the one that is set stays, and looks again when it rings.
        if (seconds > 0 && (_alarm is null || _rings > _end))
            SetAlarm();
    }

    public void Stop()
    {
        _alarm?.Dispose();
        _alarm = null;
    }

    private void SetAlarm()
    {
        Stop();
        _rings = _end;
        _alarm = timers.After(_end - timers.Now, Ring);
    }

    private void Ring()
    {
        _alarm = null;
        if (timers.Now < _end)
            SetAlarm();
        else
            timeOut();
    }
}
