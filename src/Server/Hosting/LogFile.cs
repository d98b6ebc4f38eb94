using System.Globalization;
using Microsoft.Extensions.Logging;

namespace Server.Hosting;

/// <summary>Writes the log to a file and to the console, a line for each entry. A long file is put aside at the start.</summary>
internal sealed class LogFile : ILoggerProvider
{
    private const int LongestFile = 5_000_000;

    private readonly Lock _lock = new();
    private readonly StreamWriter _file;

    public LogFile(string path)
    {
        PrivateFolder.Make(Path.GetDirectoryName(path)!);
        if (File.Exists(path) && new FileInfo(path).Length > LongestFile)
            File.Move(path, $"{path}.old", overwrite: true);
        _file = new StreamWriter(new FileStream(path, FileMode.Append, FileAccess.Write, FileShare.ReadWrite)) { AutoFlush = true };
    }

    public ILogger CreateLogger(string categoryName) => new Logger(this);

    public void Dispose() => _file.Dispose();

    private void Write(LogLevel level, string text, Exception? error)
    {
        var line = string.Create(CultureInfo.InvariantCulture, $"{DateTime.UtcNow:yyyy-MM-dd HH:mm:ss.fff} {level,-11} {text}{(error is null ? "" : $" {error}")}");
        lock (_lock)
        {
            Console.WriteLine(line);
            _file.WriteLine(line);
        }
    }

    private sealed class Logger(LogFile file) : ILogger
    {
        public IDisposable? BeginScope<TState>(TState state)
            where TState : notnull => null;

        public bool IsEnabled(LogLevel logLevel) => logLevel >= LogLevel.Information;

        public void Log<TState>(LogLevel logLevel, EventId eventId, TState state, Exception? exception, Func<TState, Exception?, string> formatter)
        {
            if (IsEnabled(logLevel))
                file.Write(logLevel, formatter(state, exception), exception);
        }
    }
}
