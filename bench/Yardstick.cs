using System.Diagnostics;

namespace Bench;

/// <summary>A plain loop, timed in the same run as everything else: machines differ, and so do their busy hours.</summary>
internal static class Yardstick
{
    private const int Steps = 100_000_000;

    /// <summary>Milliseconds for a hundred million steps, the best of five.</summary>
    public static double Measure() => Enumerable.Range(0, 5).Min(_ =>
    {
        var clock = Stopwatch.StartNew();
        var mixed = 1u;
        for (var i = 0u; i < Steps; i++)
            mixed = (mixed * 1664525) + i;
        GC.KeepAlive(mixed);
        return clock.Elapsed.TotalMilliseconds;
    });

    /// <summary>The value below which this share of them lies; 0.5 is the median. They must be in order.</summary>
    public static double At(this double[] ordered, double share) => ordered[(int)((ordered.Length - 1) * share)];
}
