using System.Diagnostics;
using Protocol.Messages;
using Protocol.Wire;

namespace Bench;

/// <summary>The built program as a server of its own, which is reached through real sockets. Its folder goes with it.</summary>
internal sealed class BuiltServer : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("dobrix-bench-").FullName;
    private readonly Process _process;

    /// <param name="prepare">Is given the folder of the accounts before the server starts.</param>
    /// <param name="hasOneCore">It works as on a small machine.</param>
    public BuiltServer(Action<string>? prepare = null, bool hasOneCore = false)
    {
        prepare?.Invoke(Path.Combine(_folder, "Dobrix", "server"));
        string[] program = hasOneCore ? ["taskset", "--cpu-list", "0", BuiltGame.Program] : [BuiltGame.Program];
        var start = new ProcessStartInfo(program[0], [.. program[1..], "--serve", $"{Port}", "--opponent", "off"]) { RedirectStandardOutput = true, RedirectStandardError = true };
        start.Environment["XDG_DATA_HOME"] = _folder;
        _process = Process.Start(start)!;
        _process.BeginOutputReadLine();
        _process.BeginErrorReadLine();
    }

    public int Port { get; } = BuiltGame.FreePort();

    public IDialer Road => new TcpDialer { Awaits = () => Port };

    /// <summary>The processor's time that it has taken.</summary>
    public TimeSpan Work
    {
        get
        {
            _process.Refresh();
            return _process.HasExited ? throw new InvalidOperationException("The server has ended; its ports may be taken.") : _process.TotalProcessorTime;
        }
    }

    /// <summary>With these a new player logs in, or the one who has used this device before.</summary>
    public static Credentials Guest(string device)
    {
        var credentials = new Credentials(device);
        foreach (var (name, value) in (ReadOnlySpan<(string, string)>)[("uid", device), ("version", "1.0.0"), ("acc_type", "0")])
            credentials.Add(name, value);
        return credentials;
    }

    public void Dispose()
    {
        BuiltGame.End(_process);
        Directory.Delete(_folder, recursive: true);
    }
}
