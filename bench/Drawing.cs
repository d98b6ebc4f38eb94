using System.Diagnostics;
using Kit;
using SkiaSharp;

namespace Bench;

/// <summary>What a frame costs: a hundred buttons at 540 x 960, each with its shadow, a picture and a text, drawn in memory.</summary>
internal static class Drawing
{
    private const int Frames = 1000;

    private static readonly string[] _pictures = ["chips", "gold", "power-die", "gift", "trophy", "settings", "home", "shop", "profile", "events"];
    private static readonly Ramp[] _ramps = [Ramp.Green, Ramp.Orange, Ramp.Blue, Ramp.Purple, Ramp.Gold];

    public static int Run()
    {
        Console.WriteLine($"Yardstick: {Yardstick.Measure():N0} ms");
        using var surface = SKSurface.Create(new SKImageInfo(540, 960));
        Measure(surface, "a hundred buttons", (_, _) => { });
        Measure(surface, "the same, scrolling", (page, frame) => page.Anchored = new System.Numerics.Vector2(0, frame * 7 % 400));
        Measure(surface, "the same, growing", (page, frame) => page.Scale = new System.Numerics.Vector2(0.6f + frame % 40 / 100f));
        return 0;
    }

    private static void Measure(SKSurface surface, string name, Action<Node, int> move)
    {
        using var game = new GameLoop();
        game.Scenes.Register("Buttons", typeof(ButtonsScene));
        game.Run(() => game.Scenes.Load("Buttons").Detach());
        var times = new List<double>();
        for (var frame = -50; frame < Frames; frame++)
        {
            var begin = Stopwatch.GetTimestamp();
            game.Frame(1 / 60.0);
            if (game.Scenes.Root("Buttons")?.Find("Page") is { } page)
                game.Run(() => move(page, frame + 50));
            game.Renderer.Draw(surface);
            if (frame >= 0)
                times.Add(Stopwatch.GetElapsedTime(begin).TotalMilliseconds);
        }
        times.Sort();
        Console.WriteLine($"{name}: {times[Frames / 2]:0.00} ms a frame (median), {times[Frames * 99 / 100]:0.00} ms (99 %)");
    }

    private sealed class ButtonsScene : Scene
    {
        protected override void Build(Node root)
        {
            var page = root.Canvas(1).Page;
            for (var i = 0; i < 100; i++)
            {
                var button = page.Child($"Button{i}").Place(14 + i % 10 * 106, 20 + i / 10 * 190, 98, 150);
                button.Panel(Plates.Button(_ramps[i % _ramps.Length], 12));
                button.Child("Picture").Place(24, 20, 50, 50).Picture("icons/" + _pictures[i % _pictures.Length]);
                button.Child("Text").Fill(6, 80, 6, 10).Label($"Play {i}", _ramps[i % _ramps.Length].Text(22));
            }
        }
    }
}
