using System.Diagnostics;
using Components.GameServices;
using Core;
using Engine;
using GameLogic;
using SkiaSharp;

namespace Bench;

/// <summary>What a frame of the games table costs while six dice roll.</summary>
internal static class Throws
{
    private const double Step = 1 / 60.0;
    private const double Seconds = 1.4;
    private const int Count = 40;

    public static int Run()
    {
        using var game = new GameLoop();
        game.View.Resize(540, 960);
        ClientApp.Start(game);
        Passes(game, 1);
        game.Run(() => game.Scenes.Get(SceneNames.Root)!.Container.Get<SceneTransitionController>().LoadAndActivate(SceneNames.Game));
        Passes(game, 1);
        var table = game.Scenes.Get(SceneNames.Game)!.Container;
        var model = game.Run(table.Get<GameModel>);
        game.Run(() => model.LocalPlayerActorNumber = model.ActivePlayerNumber = 1);

        using var nothing = SKSurface.CreateNull(540, 960);
        using var memory = SKSurface.Create(new SKImageInfo(540, 960));
        Measure(game, model, nothing);
        var (steps, recording) = Measure(game, model, nothing);
        var (_, drawing) = Measure(game, model, memory);
        Console.WriteLine($"update and layout    {Tell(steps)}");
        Console.WriteLine($"recording            {Tell(recording)}   (the dice's bodies included)");
        Console.WriteLine($"drawing in memory    {Tell(drawing)}");
        Console.WriteLine($"frames a second      {1000 / (steps.Average() + drawing.Average()):0}");
        Console.WriteLine($"yardstick            {Yardstick.Measure():0} ms");
        return 0;
    }

    private static (List<double> Steps, List<double> Draws) Measure(GameLoop game, GameModel model, SKSurface surface)
    {
        var (steps, draws) = (new List<double>(), new List<double>());
        for (var i = 0; i < Count; i++)
        {
            game.Run(() =>
            {
                model.Dice.Clear();
                model.State = GameModelState.Pick;
                for (var value = 1; value <= 6; value++)
                    model.Dice.Add(new GameLogic.Die(isUsed: false, value));
                model.IsRolling = true;
            });
            for (var end = game.Clock.Now + Seconds; game.Clock.Now < end;)
            {
                var begin = Stopwatch.GetTimestamp();
                game.Frame(Step);
                var middle = Stopwatch.GetTimestamp();
                game.Renderer.Draw(surface);
                steps.Add(Stopwatch.GetElapsedTime(begin, middle).TotalMilliseconds);
                draws.Add(Stopwatch.GetElapsedTime(middle).TotalMilliseconds);
            }
        }
        return (steps, draws);
    }

    private static string Tell(List<double> times)
    {
        var sorted = times.Order().ToArray();
        return $"{sorted.Average():0.000} ms, the middle one {sorted[sorted.Length / 2]:0.000}, one of a hundred {sorted[sorted.Length * 99 / 100]:0.00}";
    }

    private static void Passes(GameLoop game, double seconds)
    {
        for (var end = game.Clock.Now + seconds; game.Clock.Now < end;)
            game.Frame(Step);
    }
}
