using System.Collections.Concurrent;
using System.Globalization;
using Microsoft.Extensions.Logging;

namespace Server.Hosting;

/// <summary>
/// Writes the log to a file and to the console, a line for each entry. Whoever logs never waits and never hears of an
/// error: threads of its own do the writing, and what a full disk costs is counted. A long file becomes the old one.
/// </summary>
internal sealed class LogFile : ILoggerProvider
{
    private const int LongestFile = 5_000_000;
    private const int MostWaiting = 1000;

    /// <summary>For what is still to be written at the end.</summary>
    private static readonly TimeSpan _patience = TimeSpan.FromSeconds(2);

    private readonly string _path;
    private readonly int _longest;
    private readonly TextWriter _console;
    private readonly Repeats _repeats = new(TimeProvider.System);
    private readonly BlockingCollection<(string Kind, string Line)> _entries = new(MostWaiting);
    private readonly BlockingCollection<string> _spoken = new(MostWaiting);
    private readonly Thread _writer;
    private readonly Thread _speaker;
    private int _lost;

    public LogFile(string path, int longest = LongestFile, TextWriter? console = null)
    {
        (_path, _longest, _console) = (path, longest, console ?? Console.Out);
        _writer = new Thread(WriteAll) { IsBackground = true, Name = "log" };
        _speaker = new Thread(SpeakAll) { IsBackground = true, Name = "console" };
        _writer.Start();
        _speaker.Start();
    }

    public ILogger CreateLogger(string categoryName) => new Logger(this, categoryName);

    public void Dispose()
    {
        _entries.CompleteAdding();
        _writer.Join(_patience);
        _speaker.Join(_patience);
    }

    private static string Format(LogLevel level, string text) =>
        string.Create(CultureInfo.InvariantCulture, $"{DateTime.UtcNow:yyyy-MM-dd HH:mm:ss.fff} {level,-11} {text}");

    private void Add(string kind, string line)
    {
        if (_entries.IsAddingCompleted || !_entries.TryAdd((kind, line)))
            Interlocked.Increment(ref _lost);
    }

    private void WriteAll()
    {
        while (!_entries.IsCompleted)
        {
            if (_entries.TryTake(out var entry, TimeSpan.FromSeconds(10)) && _repeats.Passes(entry.Kind, entry.Line))
                Write(entry.Line);
            if (_repeats.IsMinuteOver || _entries.IsCompleted)
                foreach (var sum in _repeats.Sum())
                    Write(sum);
        }

        _spoken.CompleteAdding();
    }

    private void Write(string line)
    {
        _spoken.TryAdd(line);
        try
        {
            PrivateFolder.Make(Path.GetDirectoryName(_path)!);
            if (new FileInfo(_path) is { Exists: true } file && file.Length > _longest)
                file.MoveTo($"{_path}.old", overwrite: true);
            var lost = Volatile.Read(ref _lost);
            var gap = lost > 0 ? $"{Format(LogLevel.Warning, $"{lost} lines are missing here.")}{Environment.NewLine}" : "";
            File.AppendAllText(_path, $"{gap}{line}{Environment.NewLine}");
            Interlocked.Add(ref _lost, -lost);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Interlocked.Increment(ref _lost);
        }
    }

    /// <summary>A console that nobody reads holds this thread and no other.</summary>
    private void SpeakAll()
    {
        foreach (var line in _spoken.GetConsumingEnumerable())
        {
            try
            {
                _console.WriteLine(line);
            }
            catch (IOException)
            {
                // It is gone, and the file has it all.
            }
        }
    }

    private sealed class Logger(LogFile file, string category) : ILogger
    {
        public IDisposable? BeginScope<TState>(TState state)
            where TState : notnull => null;

        public bool IsEnabled(LogLevel logLevel) => logLevel >= LogLevel.Information;

        public void Log<TState>(LogLevel logLevel, EventId eventId, TState state, Exception? exception, Func<TState, Exception?, string> formatter)
        {
            if (IsEnabled(logLevel))
                file.Add($"{category} {eventId.Id} {exception?.GetType()}", Format(logLevel, $"{formatter(state, exception)} {exception}".TrimEnd()));
        }
    }
}
