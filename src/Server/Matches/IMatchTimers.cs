namespace Server.Matches;

/// <summary>The clock of the server's loop.</summary>
public interface IMatchTimers
{
    /// <summary>Time since the loop started; never runs backwards.</summary>
    TimeSpan Now { get; }

    /// <summary>The calendar's time.</summary>
    DateTimeOffset Today { get; }

    /// <summary>Runs an action once on the loop, never inside this call. Disposing the result takes it back.</summary>
    IDisposable After(TimeSpan delay, Action action);
}
