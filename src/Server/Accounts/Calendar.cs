namespace Server.Accounts;

/// <summary>Seasons of one length, one after the other since the server first started.</summary>
public sealed class Calendar(DateTimeOffset start, TimeSpan length)
{
    /// <summary>The season that runs at a time, from 0.</summary>
    public int Season(DateTimeOffset today) => (int)Math.Max(0, (today - start) / length);

    public DateTimeOffset Start(DateTimeOffset today) => start + (Season(today) * length);

    public DateTimeOffset End(DateTimeOffset today) => start + ((Season(today) + 1) * length);
}
