using SkiaSharp;

namespace Bench;

/// <summary>
/// What the game costs while the player only looks or thinks, as a share of one core: the lobby with its harbour, and
/// the table with thrown dice. Where the processor draws, it paints only what has changed.
/// </summary>
internal static class Quiet
{
    private const double Seconds = 20;

    public static int Run()
    {
        Console.WriteLine($"Yardstick: {Yardstick.Measure():N0} ms");
        using var player = TestPlayer.Start();
        player.Waits(SceneNames.Lobby_Main);
        player.Passes(5);
        Measure("lobby", player);
        player.Taps("Lobby_Main/Play");
        player.Waits(SceneNames.SelectGameScene);
        player.Taps($"{SceneNames.SelectGameScene}/[Table] Duel : 100/Play");
        player.Waits(SceneNames.Game, atMost: 60);
        for (var i = 0; i < 200 && !player.CanTap("Game/Roll"); i++)
            player.Passes(0.25);
        player.Presses(Key.R);
        player.Passes(4);
        Measure("table", player);
        return 0;
    }

    private static void Measure(string name, TestPlayer player)
    {
        var shares = (Whole: new List<double>(), Parts: new List<double>());
        // In turns, so that both meet the same hours of the machine.
        for (var round = 0; round < 6; round++)
        {
            shares.Whole.Add(Share(player, isKept: false));
            shares.Parts.Add(Share(player, isKept: true));
        }
        Console.WriteLine($"{name}: {shares.Whole.Order().ToArray().At(0.5):0.0%} of a core if all is painted, {shares.Parts.Order().ToArray().At(0.5):0.0%} as it is");
    }

    private static double Share(TestPlayer player, bool isKept)
    {
        const double seconds = Seconds / 12;
        using var surface = SKSurface.Create(new SKImageInfo(540, 960));
        player.Game.Renderer.Draw(surface);
        var before = Environment.CpuUsage.TotalTime;
        for (var end = player.World.Now + seconds; player.World.Now < end;)
        {
            player.Passes(World.Step);
            if (player.Game.Stage.NeedsDrawing)
                player.Game.Renderer.Draw(surface, isKept);
        }
        return (Environment.CpuUsage.TotalTime - before).TotalSeconds / seconds;
    }
}
