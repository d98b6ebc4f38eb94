namespace Server.Accounts;

/// <summary>
/// Seasons of one length, one after the other since the server first started. If the machine's clock was ahead then, that
/// beginning is still to come; the seasons before it have numbers below 0, and run like all others.
/// </summary>
public sealed class Calendar(DateTimeOffset start, TimeSpan length)
{
    /// <summary>The season that runs at a time; the first one is 0.</summary>
    public int Season(DateTimeOffset today) => (int)Math.Floor((today - start) / length);

    public DateTimeOffset Start(DateTimeOffset today) => start + (Season(today) * length);

    public DateTimeOffset End(DateTimeOffset today) => start + ((Season(today) + 1) * length);
}
