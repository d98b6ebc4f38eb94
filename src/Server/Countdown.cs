namespace Server;

internal static class Countdown
{
    /// <summary>
    /// Times travel as seconds from now. A part of one counts as a whole, so that no player's countdown ends before what it
    /// counts; 0 for what has passed, or will never be.
    /// </summary>
    public static int SecondsTo(this DateTimeOffset now, DateTimeOffset? then) =>
        then > now ? (int)Math.Min(int.MaxValue, Math.Ceiling((then.Value - now).TotalSeconds)) : 0;
}
