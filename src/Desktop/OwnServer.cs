using System.ComponentModel;
using System.Diagnostics;
using System.Net;
using System.Net.NetworkInformation;
using System.Net.Sockets;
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
    private readonly Lock _gate = new();
    private volatile ServerTrouble _trouble;

    /// <summary>Why the server has not started the last time.</summary>
    public ServerTrouble Trouble => _trouble;

    public ILink Dial(string host, int port)
    {
        Start();
        return new TcpDialer { IsAwaited = () => _trouble == ServerTrouble.None }.Dial(host, port);
    }

    /// <summary>Sees to it that a server runs or is about to. Returns at once.</summary>
    public void Start()
    {
        // What was wrong before may be mended.
        _trouble = ServerTrouble.None;
        Task.Run(() =>
        {
            lock (_gate)
            {
                // Whoever comes in the place of the last one needs a moment.
                while (!IsRunning() && Handover.IsAsked(folder))
                    Thread.Sleep(50);
                if (!IsRunning())
                    Run();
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
            for (var waited = 0; waited < 100 && IsRunning(); waited++)
                Thread.Sleep(50);
            if (!IsRunning())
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

    /// <summary>Where the server of these accounts listens, or will.</summary>
    /// <param name="usual">The first port to be tried. What listens there belongs to somebody else, who may be another player with accounts of his own.</param>
    public static int FindPort(string folder, int usual)
    {
        if (PortNote.Read(folder) is { } known)
            return known;
        var port = usual;
        while (port < usual + 100 && (Listens(port) || Listens(ServerPorts.WebOf(port))))
            port += 2;
        return port;
    }

    private static bool IsRunning() => Listens(Options.OwnPort);

    /// <summary>Windows takes seconds to refuse a connection; elsewhere it is the list of all ports that takes long.</summary>
    private static bool Listens(int port)
    {
        if (OperatingSystem.IsWindows())
            return IPGlobalProperties.GetIPGlobalProperties().GetActiveTcpListeners().Any(l => l.Port == port);
        using var socket = new Socket(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp);
        using var ended = new ManualResetEventSlim();
        // An exception each time would take longer than all the rest.
        using var attempt = new SocketAsyncEventArgs { RemoteEndPoint = new IPEndPoint(IPAddress.Loopback, port) };
        attempt.Completed += (_, _) => ended.Set();
        if (socket.ConnectAsync(attempt))
            ended.Wait();
        return attempt.SocketError == SocketError.Success && !SelfCall.IsEnded(socket);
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
        foreach (var word in new[] { "--serve", $"{Options.OwnPort}", "--for", $"{Environment.ProcessId}" })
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
            for (var waited = 0; waited < 100 && !server.HasExited && !IsRunning(); waited++)
                server.WaitForExit(50);
            _trouble = !server.HasExited || IsRunning() ? ServerTrouble.None : (ExitCode)server.ExitCode switch
            {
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
