using System.ComponentModel;
using System.Diagnostics;
using System.Runtime.InteropServices;
using Core;
using Engine;
using Protocol.Wire;
using Server.Hosting;

namespace Desktop;

/// <summary>
/// The way to this machine's own server. The first client starts it as a second process of this program, all others
/// join it; it outlives them all by half a minute, so that closing a window ends nobody's match.
/// </summary>
/// <param name="folder">Where its accounts lie.</param>
public sealed partial class OwnServer(Log log, string folder) : IDialer
{
    /// <summary>Milliseconds.</summary>
    private const int Wait = 50;
    private const int MostWaits = 100;

    private readonly Lock _gate = new();
    private volatile ServerTrouble _trouble;
    private volatile bool _isFromBefore;

    /// <summary>Why the server has not started the last time.</summary>
    public ServerTrouble Trouble => _trouble;

    /// <summary>Where the server listens, or 0 if it doesn't. It may be elsewhere each time, and somebody else's server where it was.</summary>
    public int Port => PortNote.Read(folder) ?? (_isFromBefore ? Options.ServerPort : 0);

    public ILink Dial(string host, int port)
    {
        Start();
        return new TcpDialer { Awaits = () => _trouble == ServerTrouble.None ? Port : null }.Dial(host, port);
    }

    /// <summary>Sees to it that a server runs or is about to. Returns at once.</summary>
    public void Start()
    {
        // What was wrong before may be mended.
        _trouble = ServerTrouble.None;
        _isFromBefore = false;
        Task.Run(() =>
        {
            lock (_gate)
            {
                for (var waited = 0; waited < MostWaits && Port == 0 && _trouble == ServerTrouble.None; waited++)
                {
                    // Whoever comes in the place of the last one needs a moment, and so does one that has just been started.
                    if (PortNote.Read(folder) == null && !Handover.IsAsked(folder))
                        Run();
                    else
                        Thread.Sleep(Wait);
                }
            }
        });
    }

    /// <summary>Puts a new server in the place of one that is older than the game, unless somebody has started that by hand. Returns at once.</summary>
    public void Renew() => Task.Run(() =>
    {
        // The old one refuses again and again until it has gone.
        if (!_gate.TryEnter())
            return;
        try
        {
            // Until the new one listens: a window of the old version would start an old one again.
            using var handover = new Handover(folder);
            handover.Ask();
            var port = Port;
            for (var waited = 0; waited < MostWaits && (PortNote.Read(folder) != null || ServerPorts.IsTaken(port)); waited++)
                Thread.Sleep(Wait);
            if (PortNote.Read(folder) == null)
                Run();
        }
        finally
        {
            _gate.Exit();
        }
    });

    /// <summary>Leaves the terminal from which the first client was started: what ends that client must not end the server.</summary>
    public static void StandAlone()
    {
        if (!OperatingSystem.IsWindows())
            _ = NewSession();
    }

    private void Run()
    {
        // Where the program was started through "dotnet Dobrix.dll", that is how it starts again.
        var program = Environment.ProcessPath!;
        var start = new ProcessStartInfo(program)
        {
            CreateNoWindow = true,
            UseShellExecute = false,
            // Its own pipes, not ours: who waits for the end of our output must not wait for the server.
            RedirectStandardInput = true,
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        };
        if (Path.GetFileNameWithoutExtension(program).Equals("dotnet", StringComparison.OrdinalIgnoreCase))
            start.ArgumentList.Add(Environment.GetCommandLineArgs()[0]);
        foreach (var word in new[] { "--serve", "--for", $"{Environment.ProcessId}" })
            start.ArgumentList.Add(word);
        try
        {
            var server = Process.Start(start)!;
            server.StandardInput.Close();
            server.OutputDataReceived += (_, line) => Tell(line, LogLevel.Info);
            server.ErrorDataReceived += (_, line) => Tell(line, LogLevel.Warning);
            server.BeginOutputReadLine();
            server.BeginErrorReadLine();
            log.Info($"Started a server for this machine, process {server.Id}");
            // Until it listens it would be missed, and started a second time.
            for (var waited = 0; waited < MostWaits && !server.HasExited && Port == 0; waited++)
                server.WaitForExit(Wait);
            if (!server.HasExited || Port > 0)
                return;
            // Those that note nothing are where servers always were.
            _isFromBefore = (ExitCode)server.ExitCode == ExitCode.InUse && ServerPorts.IsTaken(Options.ServerPort);
            _trouble = (ExitCode)server.ExitCode switch
            {
                _ when _isFromBefore => ServerTrouble.None,
                // Another window's server was quicker.
                ExitCode.Ended => ServerTrouble.None,
                ExitCode.CannotWrite => ServerTrouble.CannotWrite,
                ExitCode.TooOld => ServerTrouble.TooOld,
                _ => ServerTrouble.NotStarted,
            };
        }
        catch (Win32Exception error)
        {
            log.Error("The server of this machine could not be started", error);
            _trouble = ServerTrouble.NotStarted;
        }
    }

    private void Tell(DataReceivedEventArgs line, LogLevel level)
    {
        if (!string.IsNullOrEmpty(line.Data))
            log.Write(level, $"The server says: {line.Data}");
    }

    [LibraryImport("libc", EntryPoint = "setsid")]
    private static partial int NewSession();
}
