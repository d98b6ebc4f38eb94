namespace Engine;

public enum LogLevel { Debug, Info, Warning, Error, Off }

public readonly record struct LogLine(LogLevel Level, string Text, Exception? Error);

/// <summary>
/// The program's log. Lines go to the listeners at once; the program adds a file, a test a list.
/// Never write passwords, tokens or device ids here.
/// </summary>
public sealed class Log
{
    private readonly HashSet<string> _said = [];

    public LogLevel Level { get; set; } = LogLevel.Info;

    /// <summary>Whether lines of the lowest level are heard, so that others needn't put them together.</summary>
    public bool TellsAll => Level == LogLevel.Debug;

    /// <summary>Hears every line of at least <see cref="Level"/>, on the thread that wrote it.</summary>
    public event Action<LogLine>? Written;

    public void Debug(string text) => Write(LogLevel.Debug, text);
    public void Info(string text) => Write(LogLevel.Info, text);
    public void Warning(string text, Exception? error = null) => Write(LogLevel.Warning, text, error);
    public void Error(string text, Exception? error = null) => Write(LogLevel.Error, text, error);

    /// <summary>A warning that is worth saying once in a run, however often its cause comes back.</summary>
    public void WarnOnce(string text, Exception? error = null)
    {
        lock (_said)
        {
            if (!_said.Add(text))
                return;
        }
        Warning(text, error);
    }

    /// <summary>Runs the action; an error is logged and goes no further, so that the frame goes on.</summary>
    public void Guard(string what, Action action)
    {
        try
        {
            action();
        }
        catch (OperationCanceledException)
        {
            // A cancelled run is no fault.
        }
        catch (Exception error)
        {
            Error($"Failed: {what}", error);
        }
    }

    public void Write(LogLevel level, string text, Exception? error = null)
    {
        if (level >= Level)
            Written?.Invoke(new LogLine(level, text, error));
    }
}
