using System.Globalization;
using Components.Common;
using GameLogic;
using Play;
using Server.Settings;
using SkiaSharp;

namespace Bench;

/// <summary>
/// The figures that the project holds itself to, each on a line of its own: name, value, unit, limit, and whether it
/// holds. The first one tells how fast the machine is at the moment.
/// </summary>
internal static class Figures
{
    private const double Step = World.Step;

    private static int _over;

    public static int Run()
    {
        Tell("yardstick", Yardstick.Measure(), "ms");
        // First, while this process is as small as the game's.
        Memory();
        using (var lobby = new BuiltGame())
        using (var login = new BuiltGame())
        {
            lobby.Open();
            login.Open();
            Thread.Sleep(5000);
            Start(login);
            Tell("lobby-lively", lobby.Share(TimeSpan.FromSeconds(10)) * 100, "%");
            Tell("login-lively", login.Share(TimeSpan.FromSeconds(10)) * 100, "%");
            // After half a minute without a touch everything comes to rest, but first it ends what it has begun.
            Thread.Sleep(TimeSpan.FromSeconds(60));
            Tell("lobby-at-rest", lobby.Share(TimeSpan.FromSeconds(15)) * 100, "%", 2);
            Tell("login-at-rest", login.Share(TimeSpan.FromSeconds(15)) * 100, "%", 2);
        }
        Frames();
        Tell("still-frame", StillFrame(), "bytes", 0);
        Tell("server-reply", Matches.MeasureAll(ServerSettings.Read(SettingsFolder.Default)).Answers.At(0.99), "ms", 10);
        return _over;
    }

    /// <param name="most">What it may be at most.</param>
    /// <param name="least">What it must be at least.</param>
    private static void Tell(string name, double value, string unit, double? most = null, double? least = null)
    {
        var isOver = value > most || value < least;
        _over += isOver ? 1 : 0;
        var limit = (most ?? least)?.ToString(CultureInfo.InvariantCulture) ?? "-";
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{name} {value:0.##} {unit} {limit} {(isOver ? "over" : "ok")}"));
    }

    /// <summary>From the start of the program until a player can press a button of the login screen.</summary>
    private static void Start(BuiltGame game)
    {
        var drawn = Enumerable.Range(0, 9).Select(_ => game.Open()).Order().ToArray().At(0.5);
        using var world = new World();
        using (var first = world.Player("player"))
            first.Waits(SceneNames.Lobby_Main);
        using var player = world.Player("player");
        player.Waits(SceneNames.LoginScreen);
        var begin = world.Now;
        player.Finds($"{SceneNames.LoginScreen}/Guest");
        Tell("first-picture", drawn, "ms");
        Tell("start", drawn + (world.Now - begin) * 1000, "ms", 1500);
    }

    /// <summary>Fifty duels in one run, one after the other, with all screens between them. The server is a part of this process.</summary>
    private static void Memory()
    {
        using var world = new World(options: options => options with { ComputerJoinsAfter = TimeSpan.FromSeconds(4) });
        using var surface = SKSurface.Create(new SKImageInfo(540, 960));
        var player = world.Player("player");
        player.Waits(SceneNames.Lobby_Main);
        var early = 0.0;
        for (var match = 1; match <= 50; match++)
        {
            world.Server.Accounts.Change(player.Get<IPlayerGlobalData>().PlayerId, account => account with { Chips = 10_000 });
            player.Passes(6);
            player.ChoosesDuel();
            player.BeginsDuel();
            var model = player.Get<GameModel>(SceneNames.Game);
            for (var i = 0; !player.IsSeen($"{SceneNames.GameOver_DuelGame}/Banner"); i++)
            {
                player.PlaysDuel(model);
                if (i % 10 == 0)
                    player.Game.Renderer.Draw(surface);
            }
            // Whoever has won for the first time finds one button only.
            string[] ways = [$"{SceneNames.GameOver_DuelGame}/Back", $"{SceneNames.GameOver_DuelGame}/Continue"];
            for (var i = 0; i < 100 && !ways.Any(player.CanTap); i++)
                player.Passes(0.25);
            player.Taps(ways.First(player.CanTap));
            player.Waits(SceneNames.Lobby_Main);
            player.Game.Renderer.Draw(surface);
            if (match == 10)
                early = Megabytes();
        }
        Tell("memory", Megabytes(), "MB", 250);
        // Some twenty go to code that is compiled late and to pictures that are kept; after that it stays as it is.
        Tell("memory-growth", Megabytes() - early, "MB", 25);
    }

    private static double Megabytes()
    {
        GC.Collect();
        GC.WaitForPendingFinalizers();
        GC.Collect();
        return Environment.WorkingSet / 1048576.0;
    }

    private static void Frames()
    {
        var (steps, recording, rolling, drawing) = Throws.Measure();
        Tell("frame", steps.At(0.5) + recording.At(0.5), "ms", 1);
        // Here the processor draws the dice, which is a graphics card's work.
        Tell("frame-and-dice", steps.At(0.5) + rolling.At(0.5), "ms");
        Tell("frames-a-second", 1000 / (steps.Average() + drawing.Average()), "1/s", least: 60);
    }

    /// <summary>Bytes allocated by a frame of the lobby in which nothing happens.</summary>
    private static double StillFrame()
    {
        using var player = TestPlayer.Start();
        player.Waits(SceneNames.Lobby_Main);
        player.Passes(60);
        var frames = new double[600];
        for (var i = 0; i < frames.Length; i++)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            player.Game.Frame(Step);
            frames[i] = GC.GetAllocatedBytesForCurrentThread() - before;
        }
        return frames.Order().ToArray().At(0.5);
    }
}
