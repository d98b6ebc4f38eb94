using System.Diagnostics;
using System.Globalization;

namespace Engine;

/// <summary>Tells the log how smoothly things move: each frame that a player misses, and all frames of a movement together.</summary>
internal sealed class FrameTimes(Log log)
{
    /// <summary>From this length on a player sees that a frame was missing.</summary>
    private const double Long = 0.033;

    /// <summary>What never ends is told now and then.</summary>
    private const double LongestMovement = 3;

    private TimeSpan _tidied;
    private long _begin;
    private int _count;
    private double _sum, _longest;

    /// <param name="seconds">What the frame took, its picture included.</param>
    /// <param name="isMoving">Something is on its way to an end.</param>
    public void Add(double seconds, bool isMoving)
    {
        var tidied = GC.GetTotalPauseDuration();
        if (seconds > Long)
            log.Debug($"A frame took {seconds * 1000:0} ms, {(tidied - _tidied).TotalMilliseconds:0} of them to tidy up memory");
        _tidied = tidied;
        if (!log.TellsAll)
            return;
        if (isMoving)
        {
            if (_count++ == 0)
                _begin = Stopwatch.GetTimestamp();
            _sum += seconds;
            _longest = Math.Max(_longest, seconds);
        }
        if (_count == 0 || isMoving && Stopwatch.GetElapsedTime(_begin).TotalSeconds < LongestMovement)
            return;
        log.Debug(string.Create(CultureInfo.InvariantCulture, $"Moved for {Stopwatch.GetElapsedTime(_begin).TotalSeconds:0.00} s with {_count} frames of {_sum / _count * 1000:0.0} ms, the longest {_longest * 1000:0.0} ms"));
        (_count, _sum, _longest) = (0, 0, 0);
    }
}
