using System.Diagnostics;
using System.Globalization;
using System.Net;
using System.Net.Sockets;
using System.Numerics;
using System.Text.RegularExpressions;
using Microsoft.Extensions.Logging.Abstractions;
using Server;
using Server.Accounts;
using Server.Settings;

namespace Bench;

/// <summary>
/// The game as a player starts it, in a window of 540 x 960 on a screen that nobody sees, with the server that it starts
/// by itself. Screen, server and folder are its own and go with it. Needs Linux, Xvfb and xdotool.
/// </summary>
internal sealed partial class BuiltGame : IDisposable
{
    private const string Title = "Dobrix";
    private const string Player = "bench";

    private readonly string _folder = Directory.CreateTempSubdirectory("dobrix-bench-").FullName;
    private readonly int _port = FreePort();
    private readonly Process _screen;
    private readonly string _display;
    private Process? _window;
    private int? _server;
    private DateTime _begin;

    public BuiltGame()
    {
        _screen = Process.Start(new ProcessStartInfo("Xvfb", ["-displayfd", "1", "-screen", "0", "1280x1100x24", "-nolisten", "tcp", "-noreset"]) { RedirectStandardOutput = true, RedirectStandardError = true })!;
        _screen.BeginErrorReadLine();
        _display = $":{_screen.StandardOutput.ReadLine()}";
    }

    /// <summary>The program: the one that was built with this, unless it is told another one.</summary>
    public static string Program { get; set; } = Path.Combine(AppContext.BaseDirectory, Title);

    public string Log => File.Exists(LogFile) ? File.ReadAllText(LogFile) : "";

    /// <summary>Milliseconds of each frame that was missed since the window opened.</summary>
    public IReadOnlyList<double> LongFrames => LongFramesIn(Log);

    private string Home => Path.Combine(_folder, Title);
    private string LogFile => Path.Combine(Home, $"player-{Player}", "log.txt");

    /// <summary>The first start on a machine: without a server, an account or a player's folder.</summary>
    /// <param name="prepare">Is given the server's accounts and the player's own, which he finds there.</param>
    public void OpenFirst(Action<AccountBook, int>? prepare = null)
    {
        Close();
        EndServer();
        if (Directory.Exists(Home))
            Directory.Delete(Home, recursive: true);
        Lesson.Decline(Home, Player);
        if (prepare != null)
            Prepare(prepare);
        Open();
    }

    /// <summary>Opens the window once more. A player's first time leads into the lobby, every later one to the login screen.</summary>
    public void Open()
    {
        Close();
        File.Delete(LogFile);
        _begin = DateTime.Now;
        _window = Run(Program, "--profile", Player, "--size", "540x960", "--mute", "--log", "debug");
        WaitFor("On screen after ");
    }

    /// <summary>Waits until the log has a line.</summary>
    /// <param name="after">Only what comes after the first such line counts.</param>
    /// <param name="meanwhile">Is done again and again until then.</param>
    /// <returns>Milliseconds from the start of the program.</returns>
    public double WaitFor(string line, string after = "", Action? meanwhile = null)
    {
        for (var waited = Stopwatch.StartNew(); waited.Elapsed.TotalSeconds < 90; Thread.Sleep(50))
        {
            if (Log.Split('\n')[..^1].SkipWhile(l => !l.Contains(after)).FirstOrDefault(l => l.Contains(line)) is { } found)
                return (DateTime.Parse(string.Join(' ', found.Split(' ')[..2]), CultureInfo.InvariantCulture) - _begin).TotalMilliseconds;
            meanwhile?.Invoke();
        }
        throw new InvalidOperationException($"The game hasn't come to '{line}'. Its log: {Log}");
    }

    public void Click(Vector2 pixel)
    {
        using var hand = Run("xdotool", "search", "--onlyvisible", "--name", $"^{Title}$", "mousemove", "--window", "%1", $"{pixel.X:0}", $"{pixel.Y:0}", "click", "1");
        hand.WaitForExit();
    }

    /// <summary>Clicks there every few milliseconds until a click does what it should, and the log has that line.</summary>
    /// <returns>Milliseconds from the start of the program.</returns>
    public double ClickUntil(string line, Vector2 pixel)
    {
        using var hand = Run("xdotool", "search", "--onlyvisible", "--name", $"^{Title}$", "mousemove", "--window", "%1", $"{pixel.X:0}", $"{pixel.Y:0}", "click", "--repeat", "10000", "--delay", "10", "1");
        var time = WaitFor(line);
        hand.Kill();
        hand.WaitForExit();
        return time;
    }

    public void Press(string key)
    {
        using var hand = Run("xdotool", "key", key);
        hand.WaitForExit();
    }

    /// <summary>How much of one core the window takes.</summary>
    public double Share(TimeSpan during)
    {
        var clock = Stopwatch.StartNew();
        _window!.Refresh();
        var before = _window.TotalProcessorTime;
        Thread.Sleep(during);
        _window.Refresh();
        return (_window.TotalProcessorTime - before) / clock.Elapsed;
    }

    public void Dispose()
    {
        Close();
        EndServer();
        End(_screen);
        Directory.Delete(_folder, recursive: true);
    }

    public static IReadOnlyList<double> LongFramesIn(string log) => Numbers(LongFrame(), log);

    public static double[] Numbers(Regex what, string log) => [.. what.Matches(log).Select(m => double.Parse(m.Groups[1].Value, CultureInfo.InvariantCulture))];

    /// <summary>The next one is free, too, for the web. Systems give away higher ones by themselves.</summary>
    public static int FreePort()
    {
        while (true)
        {
            var port = Random.Shared.Next(20_000, 32_000);
            if (IsFree(port) && IsFree(port + 1))
                return port;
        }
    }

    public static void End(Process process)
    {
        process.Kill();
        process.WaitForExit();
        process.Dispose();
    }

    private static bool IsFree(int port)
    {
        using var listener = new TcpListener(IPAddress.Any, port);
        try
        {
            listener.Start();
            return true;
        }
        catch (SocketException)
        {
            return false;
        }
    }

    private void Prepare(Action<AccountBook, int> prepare)
    {
        using var profile = Profile.Open(Home, Player);
        using var server = new GameServer(new ServerOptions { DataFolder = Path.Combine(Home, "server") }, ServerSettings.Read(SettingsFolder.Default), TimeProvider.System, NullLogger.Instance);
        prepare(server.Accounts, server.Accounts.Enter(Identity.Guest(ClientInfo.GetMD5(profile.DeviceId)), "").Id);
    }

    private void Close()
    {
        if (Log.Split("for this machine, process ") is [_, var rest, ..])
            _server = int.Parse(rest.Split('\n')[0], CultureInfo.InvariantCulture);
        if (_window != null)
            End(_window);
        _window = null;
    }

    private void EndServer()
    {
        try
        {
            if (_server is { } server)
                End(Process.GetProcessById(server));
        }
        catch (ArgumentException)
        {
            // Nobody needed it any more, and it has ended by itself.
        }
        _server = null;
    }

    [GeneratedRegex(@"A frame took (\d+) ms")]
    private static partial Regex LongFrame();

    private Process Run(string program, params string[] arguments)
    {
        var start = new ProcessStartInfo(program, arguments) { RedirectStandardOutput = true, RedirectStandardError = true };
        start.Environment["XDG_DATA_HOME"] = _folder;
        start.Environment["DISPLAY"] = _display;
        start.Environment["SDL_VIDEO_DRIVER"] = "x11";
        start.Environment["DOBRIX_PORT"] = $"{_port}";
        var process = Process.Start(start)!;
        process.BeginOutputReadLine();
        process.BeginErrorReadLine();
        return process;
    }
}
