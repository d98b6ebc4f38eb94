// Plays the game in a real window: as the README starts it, or the program that is named here. A second client without a window goes the same way on a server of its own
// and tells where each control is, so that no position is written down here.
using System.Diagnostics;
using System.Net;
using System.Net.Sockets;
using System.Runtime.InteropServices;
using Core;
using Playing;
using Window;

var (passed, failed) = (0, 0);
var started = new List<Process>();
var home = Path.Combine(Environment.GetEnvironmentVariable("XDG_DATA_HOME")!, "Dobrix");
var pictures = Directory.CreateDirectory(Path.Combine("artifacts", "window")).FullName;

try
{
    Play();
    Invites();
}
catch (PlayException error)
{
    Console.WriteLine($"FAILED {error.Message}");
    failed++;
}
finally
{
    // Whatever went wrong, nothing stays behind.
    foreach (var program in started.Where(p => !p.HasExited))
        program.Kill(entireProcessTree: true);
    if (Server() is { } server && IsRunning(server))
        _ = Kill(server, 15);
}
Console.WriteLine($"Window: {passed} passed, {failed} failed");
return failed == 0 ? 0 : 1;

void Play()
{
    Lesson.Decline(home, "1");
    Lesson.Decline(home, "2");
    using var world = new World();
    var model = world.Player("model");
    // A busy machine may build for longer than anybody waits for a window.
    if (args is [])
    {
        var build = Begins(new ProcessStartInfo("dotnet", ["build", "-c", "Release", "src/Desktop"]));
        Checks("it builds as players start it", 0, () => build.WaitForExit(TimeSpan.FromMinutes(10)) && build.ExitCode == 0);
    }
    var first = Starts();
    var window = "";
    Checks("a window opens", 180, () => (window = Desktop.Windows("Dobrix").FirstOrDefault("")) != "");
    Checks("a new player comes into the lobby by himself", 20, () => Shows(1, SceneNames.Lobby_Main));
    Thread.Sleep(1000);
    Checks("the lobby is drawn", 5, () => Desktop.Picture(Path.Combine(pictures, "lobby.png")) > 1000);
    Checks("the game ends when it is asked to", 10, () => Ends(first, window));

    model.Waits(SceneNames.Lobby_Main);
    model.Dispose();
    model = world.Player("model");
    var again = Starts("--no-build");
    Checks("it opens a second time", 30, () => (window = Desktop.Windows("Dobrix").FirstOrDefault("")) != "");
    Checks("a known player chooses how to play", 20, () => Shows(1, SceneNames.LoginScreen));
    Clicks("Menu_Logo/Guest", window);
    Checks("a click signs the guest in", 20, () => Shows(1, SceneNames.Lobby_Main));

    var friend = Starts("--no-build");
    var other = "";
    Checks("a second window is a second player", 30, () => (other = Desktop.Windows("Dobrix").FirstOrDefault(w => w != window, "")) != "" && Shows(2, SceneNames.Lobby_Main));
    Desktop.Run("xdotool", "windowmove", window, "0", "0");
    Desktop.Run("xdotool", "windowmove", other, "640", "0");
    // From here on each window has a model of its own.
    var companion = world.Player("companion");
    companion.Waits(SceneNames.Lobby_Main);
    Both("Lobby_Main/Play");
    Checks("both choose a table", 20, () => Shows(1, SceneNames.SelectGameScene) && Shows(2, SceneNames.SelectGameScene));
    Clicks($"{SceneNames.SelectGameScene}/[Table] Duel : 100/Play", window, other);
    companion.Taps($"{SceneNames.SelectGameScene}/[Table] Duel : 100/Play");
    Checks("they sit down at one table", 40, () => Shows(1, SceneNames.Game) && Shows(2, SceneNames.Game));
    model.Waits(SceneNames.Game, atMost: 60);
    Thread.Sleep(2000);
    companion.Waits(SceneNames.Game, atMost: 60);
    Clicks("Game/Roll", window, other);
    Thread.Sleep(3000);
    Checks("the table is drawn", 0, () => Desktop.Picture(Path.Combine(pictures, "table.png")) > 1000);

    // Each asks the other, so they are friends, and one greets.
    Both("Game/OpponentPanel");
    Both("Game/OpponentInfo/AddFriend");
    Both("AddFriend_Popup/Yes");
    Both("Game/OpponentPanel");
    Both("Game/Talk");
    Both("Game/Emoji/Content/Face[0]");
    Thread.Sleep(1000);
    Checks("they talk", 0, () => Desktop.Picture(Path.Combine(pictures, "talk.png")) > 1000);

    One(model, "Game/Leave", window);
    One(model, $"{SceneNames.Popup_LeaveGame}/Leave", window);
    Checks("one leaves, and the other has won", 30, () => Shows(2, SceneNames.GameOver_DuelGame));
    Thread.Sleep(4000);
    One(companion, $"{SceneNames.GameOver_DuelGame}/Continue", other);
    One(model, "Lobby_Main/Friends/Button", window);
    One(model, "Friends/Friends/Sheet/Person/Act", window);
    One(model, $"{SceneNames.Popup_SelectBet}/Bet100/Choose", window);
    Checks("a friend is challenged", 10, () => Shows(2, SceneNames.GameInvitation));
    Checks("the challenge is drawn", 0, () => Desktop.Picture(Path.Combine(pictures, "challenge.png")) > 1000);
    One(companion, "GameInvitation/Accept", other);
    Checks("friends meet at a table", 40, () => Times(1, SceneNames.Game) == 2 && Times(2, SceneNames.Game) == 2);

    Checks("both end", 10, () => Ends(friend, other) & Ends(again, window));
    Checks("no errors are in the logs", 0, () => !(Log(1) + Log(2)).Contains(" Error "));
    Checks("every picture could be had", 0, () => !(Log(1) + Log(2)).Contains("can't be loaded"));
    Checks("the server follows when nobody is left", 60, () => Server() is { } server && !IsRunning(server));

    // Where the model finds the control, when it has come to rest; then the model presses it, too.
    void Clicks(string control, params string[] windows)
    {
        var pixel = model.Finds(control);
        Thread.Sleep(1500);
        foreach (var target in windows)
            Desktop.Click(target, pixel);
        model.Taps(control);
    }

    void Both(string control)
    {
        One(model, control, window);
        One(companion, control, other);
    }

    void One(TestPlayer player, string control, string target)
    {
        var pixel = player.Finds(control);
        Thread.Sleep(1000);
        Desktop.Click(target, pixel);
        player.Taps(control);
    }
}

// One machine serves, and on another one somebody who has never played clicks on a link.
void Invites()
{
    if (Dns.GetHostAddresses(Dns.GetHostName()).FirstOrDefault(one => one.AddressFamily == AddressFamily.InterNetwork && !IPAddress.IsLoopback(one)) is not { } address)
    {
        Console.WriteLine("This machine is in no network, so nobody can be invited to it.");
        return;
    }
    var (there, here) = (Path.Combine(home, "there"), Path.Combine(home, "here"));
    var port = int.Parse(Environment.GetEnvironmentVariable("DOBRIX_PORT") ?? "4530") + 2;
    var (inviter, newcomer) = (Path.Combine(there, "Dobrix"), Path.Combine(here, "Dobrix"));
    Lesson.Decline(inviter, "1");
    Lesson.Decline(newcomer, "1");
    var server = StartsAt(there, port, "--serve");
    Checks("a server for others starts", 20, () => Visitors() == 0);
    var host = StartsAt(there, port);
    var hostWindow = "";
    Checks("somebody plays where it runs", 30, () => (hostWindow = Desktop.Windows("Dobrix").FirstOrDefault("")) != "" && Shows(1, SceneNames.Lobby_Main, inviter));
    var guest = StartsAt(here, port + 2, "--clicked", $"dobrix://invite/{address}:{port}/deeplink?invitedBy=1001");
    Checks("who clicks on his link is asked", 30, () => Shows(1, SceneNames.SystemMessage, newcomer));
    Thread.Sleep(1000);
    Checks("the question is drawn", 0, () => Desktop.Picture(Path.Combine(pictures, "question.png")) > 1000);
    Checks("nobody there has heard of him", 0, () => Visitors() == 1);
    Desktop.Run("xdotool", "key", "--window", Desktop.Windows("Dobrix").First(one => one != hostWindow), "Return");
    // The window may be gone before the key is let go, and the next one would hear it again.
    Desktop.Run("xdotool", "keyup", "Return");
    Checks("he agrees, and plays there", 30, () => Visitors() == 2 && Shows(1, SceneNames.Lobby_Main, Elsewhere()));
    Checks("he hears that they are friends", 20, () => Shows(1, SceneNames.SystemMessage, Elsewhere()));
    Thread.Sleep(1000);
    Checks("the news is drawn", 0, () => Desktop.Picture(Path.Combine(pictures, "friends.png")) > 1000);
    Checks("both end", 10, () => Ends(guest, Desktop.Windows("Dobrix").First(one => one != hostWindow)) & Ends(host, hostWindow));
    server.Kill(entireProcessTree: true);

    // Who goes to another machine is a player of his own there.
    string Elsewhere() => Path.Combine(newcomer, "elsewhere") is var places && Directory.Exists(places) ? Directory.GetDirectories(places).FirstOrDefault(places) : places;

    // Null before the server listens.
    int? Visitors() => Path.Combine(inviter, "server", "server.log") is var log && File.Exists(log) && File.ReadAllText(log) is var text && text.Contains("listens") ? text.Split("logged in").Length - 1 : null;
}

// In the present run of that player's client.
bool Shows(int player, string scene, string? of = null) => Times(player, scene, of) > 0;

int Times(int player, string scene, string? of = null) => Log(player, of).Split("begins as player").Last().Split($"'{scene}' is shown").Length - 1;

void Checks(string what, double seconds, Func<bool> holds)
{
    var watch = Stopwatch.StartNew();
    var ok = false;
    try
    {
        while (!(ok = holds()) && watch.Elapsed.TotalSeconds < seconds)
            Thread.Sleep(100);
    }
    catch (Exception error)
    {
        Console.WriteLine(error.Message);
    }
    Console.WriteLine($"{(ok ? "Passed" : "FAILED")} {what} ({watch.Elapsed.TotalSeconds:0.0} s)");
    if (ok)
        passed++;
    else
        failed++;
}

string Log(int player, string? of = null) => Path.Combine(of ?? home, $"player-{player}", "log.txt") is var file && File.Exists(file) ? File.ReadAllText(file) : "";

int? Server() => Log(1).Split("for this machine, process ") is [_, var rest, ..] ? int.Parse(rest.Split('\n')[0]) : null;

// Its output goes nowhere: whoever reads ours must not wait for it, and the log has everything.
Process Starts(params string[] options) =>
    Begins(args is [var made] ? new ProcessStartInfo(made) : new ProcessStartInfo("dotnet", ["run", "-c", "Release", .. options, "--project", "src/Desktop"]));

// As if on a machine of its own.
Process StartsAt(string data, int port, params string[] options)
{
    var start = args is [var made] ? new ProcessStartInfo(made, options) : new ProcessStartInfo("dotnet", ["run", "-c", "Release", "--no-build", "--project", "src/Desktop", "--", .. options]);
    (start.Environment["XDG_DATA_HOME"], start.Environment["DOBRIX_PORT"]) = (data, $"{port}");
    return Begins(start);
}

Process Begins(ProcessStartInfo start)
{
    (start.RedirectStandardOutput, start.RedirectStandardError) = (true, true);
    var program = Process.Start(start)!;
    program.BeginOutputReadLine();
    program.BeginErrorReadLine();
    started.Add(program);
    return program;
}

static bool Ends(Process program, string window)
{
    if (window != "" && Desktop.ProcessOf(window) is var id && IsRunning(id))
        _ = Kill(id, 15);
    return program.WaitForExit(10000) && program.ExitCode == 0;
}

static bool IsRunning(int process) => Directory.Exists($"/proc/{process}");

[DllImport("libc", EntryPoint = "kill")]
static extern int Kill(int process, int signal);
