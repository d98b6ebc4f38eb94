namespace Protocol.Serving;

/// <summary>What one client may send: bursts such as a login brings, and a steady rate that no player reaches.</summary>
internal sealed class Budget(TimeProvider time)
{
    private const double Burst = 100;
    private const double PerSecond = 20;

    /// <summary>A message counts once, and once more for each of these.</summary>
    private const double Bytes = 2048;

    private double _left = Burst;
    private long _counted = time.GetTimestamp();

    /// <returns>False when the client sends too much.</returns>
    public bool Takes(int messageBytes)
    {
        _left = Math.Min(Burst, _left + (time.GetElapsedTime(_counted).TotalSeconds * PerSecond));
        _counted = time.GetTimestamp();

        // The longest message is one that a full budget still takes.
        _left -= Math.Min(Burst, 1 + (messageBytes / Bytes));
        return _left >= 0;
    }
}
