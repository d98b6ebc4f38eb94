using System.Runtime.InteropServices;

namespace Server.Hosting;

/// <summary>Lets a number of lines of each kind pass in a minute and counts the others, so that nobody can fill the log.</summary>
internal sealed class Repeats(TimeProvider time)
{
    private const int Most = 100;

    private static readonly TimeSpan _minute = TimeSpan.FromMinutes(1);

    private readonly Dictionary<string, (int Count, string Last)> _kinds = [];
    private long _begin = time.GetTimestamp();

    public bool IsMinuteOver => time.GetElapsedTime(_begin) >= _minute;

    /// <returns>False when the line is only counted.</returns>
    public bool Passes(string kind, string line)
    {
        ref var seen = ref CollectionsMarshal.GetValueRefOrAddDefault(_kinds, kind, out _);
        seen = (seen.Count + 1, line);
        return seen.Count <= Most;
    }

    /// <summary>Tells what was only counted, and begins a new minute.</summary>
    public IReadOnlyList<string> Sum()
    {
        var sums = _kinds.Values.Where(seen => seen.Count > Most).Select(seen => $"{seen.Last} (the last of {seen.Count - Most} more like it)").ToArray();
        _kinds.Clear();
        _begin = time.GetTimestamp();
        return sums;
    }
}
