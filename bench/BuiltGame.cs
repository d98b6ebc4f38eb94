using System.Diagnostics;
using System.Globalization;
using System.Net;
using System.Net.Sockets;

namespace Bench;

/// <summary>
/// The built program as a player starts it, in a window of 540 x 960 on a screen that nobody sees. Screen, server and
/// folder are its own and go with it. Needs Linux and Xvfb.
/// </summary>
internal sealed class BuiltGame : IDisposable
{
    private const string OnScreen = "On screen after ";

    private readonly string _folder = Directory.CreateTempSubdirectory("dobrix-bench-").FullName;
    private readonly int _port = FreePort();
    private readonly Process _screen;
    private readonly string _display;
    private readonly Process _server;
    private Process? _window;

    public BuiltGame()
    {
        _screen = Process.Start(new ProcessStartInfo("Xvfb", ["-displayfd", "1", "-screen", "0", "1280x1100x24", "-nolisten", "tcp"]) { RedirectStandardOutput = true, RedirectStandardError = true })!;
        _screen.BeginErrorReadLine();
        _display = $":{_screen.StandardOutput.ReadLine()}";
        _server = Run("--serve", $"{_port}");
        Lesson.Decline(Path.Combine(_folder, "Dobrix"), "bench");
    }

    /// <summary>Opens the window. A player's first time leads into the lobby, every later one to the login screen.</summary>
    /// <returns>Milliseconds from the start of the program until its first screen is drawn.</returns>
    public double Open()
    {
        Close();
        var log = Path.Combine(_folder, "Dobrix", "player-bench", "log.txt");
        if (File.Exists(log))
            File.Delete(log);
        _window = Run("--server", $"localhost:{_port}", "--profile", "bench", "--size", "540x960", "--mute");
        for (var waited = Stopwatch.StartNew(); waited.Elapsed.TotalSeconds < 30; Thread.Sleep(50))
            if (File.Exists(log) && File.ReadAllText(log).Split(OnScreen) is [_, var rest, ..] && rest.Contains('\n'))
                return double.Parse(rest.Split(' ')[0], CultureInfo.InvariantCulture);
        throw new InvalidOperationException($"The game has no window after half a minute; {log} may tell why.");
    }

    /// <summary>How much of one core the window takes.</summary>
    public double Share(TimeSpan during)
    {
        var clock = Stopwatch.StartNew();
        var before = _window!.TotalProcessorTime;
        Thread.Sleep(during);
        _window.Refresh();
        return (_window.TotalProcessorTime - before) / clock.Elapsed;
    }

    public void Dispose()
    {
        Close();
        End(_server);
        End(_screen);
        Directory.Delete(_folder, recursive: true);
    }

    private void Close()
    {
        if (_window != null)
            End(_window);
        _window = null;
    }

    private static void End(Process process)
    {
        process.Kill();
        process.WaitForExit();
        process.Dispose();
    }

    private Process Run(params string[] arguments)
    {
        var start = new ProcessStartInfo(Path.Combine(AppContext.BaseDirectory, "Dobrix"), arguments) { RedirectStandardOutput = true, RedirectStandardError = true };
        start.Environment["XDG_DATA_HOME"] = _folder;
        start.Environment["DISPLAY"] = _display;
        start.Environment["SDL_VIDEO_DRIVER"] = "x11";
        var process = Process.Start(start)!;
        process.BeginOutputReadLine();
        process.BeginErrorReadLine();
        return process;
    }

    private static int FreePort()
    {
        // The web's port is the next one; two in a row are nearly always free together.
        using var listener = new TcpListener(IPAddress.Loopback, 0);
        listener.Start();
        return ((IPEndPoint)listener.LocalEndpoint).Port;
    }
}
