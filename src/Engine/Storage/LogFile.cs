using System.Text;

namespace Engine;

/// <summary>Writes the log to a file. A full file becomes the old one, so the two never take more than twice the limit.</summary>
public sealed class LogFile : IDisposable
{
    private readonly object _gate = new();
    private readonly Log _log;
    private readonly string _path;
    private readonly long _limit;
    private StreamWriter? _file;

    public LogFile(Log log, string path, long limit = 1 << 20)
    {
        (_log, _path, _limit) = (log, path, limit);
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            Open();
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            log.Written += Complain;
            log.Warning($"There is no log file: {error.Message}");
            return;
        }
        log.Written += Write;
    }

    public static string Format(LogLine line)
    {
        var text = $"{DateTimeOffset.Now:yyyy-MM-dd HH:mm:ss.fff} {line.Level,-7} {line.Text}";
        return line.Error == null ? text : $"{text}{Environment.NewLine}{line.Error}";
    }

    public void Dispose()
    {
        _log.Written -= Write;
        _log.Written -= Complain;
        lock (_gate)
        {
            try
            {
                _file?.Dispose();
            }
            catch (IOException)
            {
                // A full disk has not taken the last line, and doesn't now.
            }
            _file = null;
        }
    }

    /// <summary>Without a file the terminal hears at least what goes wrong.</summary>
    private static void Complain(LogLine line)
    {
        if (line.Level >= LogLevel.Warning)
            Console.Error.WriteLine(Format(line));
    }

    private void Write(LogLine line)
    {
        lock (_gate)
        {
            try
            {
                if (_file?.BaseStream.Length >= _limit)
                {
                    _file.Dispose();
                    _file = null;
                    File.Move(_path, _path + ".old", overwrite: true);
                }
                if (_file == null)
                    Open();
                _file!.WriteLine(Format(line));
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException or ObjectDisposedException)
            {
                // A full disk must not stop the game; the next line tries again.
            }
        }
    }

    private void Open() =>
        _file = new StreamWriter(new FileStream(_path, FileMode.Append, FileAccess.Write, FileShare.ReadWrite | FileShare.Delete), new UTF8Encoding(false)) { AutoFlush = true };
}
