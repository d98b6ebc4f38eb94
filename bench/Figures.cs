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

    public static int Run() => Run(() =>
    {
        Tell("yardstick", Yardstick.Measure(), "ms");
        // First, while this process is as small as the game's.
        Memory();
        Starts();
        Table();
        Screens();
        Rest();
        Replies();
        Tournament();
    });

    /// <summary>One part of them.</summary>
    public static int Run(Action part)
    {
        part();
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

    /// <summary>From the first start on a machine until a click on "Play" counts, with the server that is started for it.</summary>
    public static void Starts()
    {
        using var model = TestPlayer.Start();
        model.Waits(SceneNames.Lobby_Main);
        var play = model.Finds("Lobby_Main/Play");
        using var game = new BuiltGame();
        var (pictures, plays) = (new List<double>(), new List<double>());
        for (var i = 0; i < 9; i++)
        {
            game.OpenFirst();
            pictures.Add(game.WaitFor("On screen after "));
            plays.Add(game.ClickUntil("MoveToGameModeSelectionCommand", play));
            // What it has begun ends, so that the next one begins on a quiet machine.
            Thread.Sleep(1000);
        }
        Tell("first-picture", Median(pictures), "ms", 250);
        Tell("first-play", Median(plays), "ms", 350);
    }

    public static void Table()
    {
        using var game = new BuiltGame();
        var roads = Enumerable.Range(0, 5).Select(_ => Road.Measure(game)).ToArray();
        Tell("long-frames", Median(roads.Select(r => (double)r.LongFrames.Count)), "", 0);
        Tell("longest-frame", Median(roads.Select(r => r.LongFrames.DefaultIfEmpty().Max())), "ms", 33);
        Tell("throw-frame", Median(roads.Select(r => r.Throw)), "ms", 16);
        Tell("table-thinking", Median(roads.Select(r => r.Thinking * 100)), "%", 30);
    }

    /// <summary>All other screens, each opened twice.</summary>
    public static void Screens()
    {
        using var game = new BuiltGame();
        var frames = Walk.Measure(game).SelectMany(walk => walk.LongFrames).ToArray();
        Tell("screens-long-frames", frames.Length, "", 0);
        Tell("screens-longest-frame", frames.DefaultIfEmpty().Max(), "ms", 33);
    }

    /// <summary>After half a minute without a touch everything comes to rest, but first it ends what it has begun.</summary>
    public static void Rest()
    {
        Tell("still-frame", StillFrame(), "bytes", 0);
        using var game = new BuiltGame();
        game.OpenFirst();
        game.WaitFor("'Lobby_Main' is shown");
        Rest("lobby");
        game.Open();
        game.WaitFor($"'{SceneNames.LoginScreen}' is shown");
        Rest("login");

        void Rest(string name)
        {
            Thread.Sleep(5000);
            Tell($"{name}-lively", game.Share(TimeSpan.FromSeconds(10)) * 100, "%");
            Thread.Sleep(TimeSpan.FromSeconds(60));
            Tell($"{name}-at-rest", game.Share(TimeSpan.FromSeconds(15)) * 100, "%", 2);
        }
    }

    public static void Replies()
    {
        var settings = ServerSettings.Read(SettingsFolder.Default);
        Tell("reply-500-matches", Matches.MeasureAll(settings, 500, withFlood: true).Answers.At(0.99), "ms", 10);
        Tell("reply-2000-matches", Matches.MeasureAll(settings, 2000, withFlood: false).Answers.At(0.99), "ms", 10);
        Tell("reply-5000-matches", Matches.MeasureAll(settings, 5000, withFlood: false).Answers.At(0.99), "ms", 20);
    }

    /// <summary>The longest that anybody waits for an answer while the places of thousands are told.</summary>
    public static void Tournament()
    {
        try
        {
            Tell("tournament-end", TournamentEnd.Measure(ServerSettings.Read(SettingsFolder.Default)).At(1), "ms", 50);
        }
        catch (TimeoutException tooBusy)
        {
            Console.Error.WriteLine(tooBusy.Message);
            _over++;
        }
    }

    private static double Median(IEnumerable<double> values) => values.Order().ToArray().At(0.5);

    /// <summary>Fifty duels in one run, one after the other, with all screens between them. The server is a part of this process.</summary>
    public static void Memory()
    {
        using var world = new World(options: options => options with { ComputerJoinsAfter = TimeSpan.FromSeconds(4) });
        using var surface = SKSurface.Create(new SKImageInfo(540, 960));
        var player = world.Player("player");
        player.Waits(SceneNames.Lobby_Main);
        var housekeeping = new Housekeeping();
        var early = 0.0;
        for (var match = 1; match <= 50; match++)
        {
            world.Server.Accounts.Change(player.Get<IPlayerGlobalData>().PlayerId, account => account with { Chips = 10_000 });
            player.Passes(6);
            // A new level is celebrated first.
            for (var i = 0; i < 10 && !player.CanTap("Lobby_Main/Play"); i++)
            {
                player.Presses(Key.Escape);
                player.Passes(2);
            }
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
            housekeeping.Rest();
            if (match == 10)
                early = Megabytes();
        }
        Tell("memory", Megabytes(), "MB", 250);
        // It goes to code that is compiled late and to pictures that are kept; after that it stays as it is.
        Tell("memory-growth", Megabytes() - early, "MB", 25);
    }

    private static double Megabytes()
    {
        GC.Collect();
        GC.WaitForPendingFinalizers();
        GC.Collect();
        return Environment.WorkingSet / 1048576.0;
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
