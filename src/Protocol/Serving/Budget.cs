namespace Protocol.Serving;

/// <summary>
/// What one client may send: bursts such as a login brings, and a steady rate that no player reaches. It is counted when a
/// message arrives, however long that then waits to be heard: else a busy server would find everybody modest.
/// </summary>
internal sealed class Budget(TimeProvider time)
{
    public const int Burst = 100;
    private const double PerSecond = 20;

    /// <summary>What a person causes in the long run.</summary>
    private const double PerCalmSecond = 4;

    /// <summary>A message counts once, and once more for each of these.</summary>
    private const double Bytes = 2048;

    private double _left = Burst;
    private double _calm = Burst;
    private long _counted = time.GetTimestamp();

    /// <summary>The client has sent too much.</summary>
    public bool IsOverdrawn { get; private set; }

    /// <summary>The client sends more than a person, though no more than it may: the others are heard first.</summary>
    public bool IsStrained => _calm < 0;

    /// <returns>False when the client sends too much.</returns>
    public bool Takes(int messageBytes)
    {
        var passed = time.GetElapsedTime(_counted).TotalSeconds;
        _counted = time.GetTimestamp();

        // The longest message is one that a full budget still takes.
        var cost = Math.Min(Burst, 1 + (messageBytes / Bytes));
        _left = Math.Min(Burst, _left + (passed * PerSecond)) - cost;
        _calm = Math.Clamp(_calm + (passed * PerCalmSecond), -Burst, Burst) - cost;
        IsOverdrawn |= _left < 0;
        return !IsOverdrawn;
    }
}
