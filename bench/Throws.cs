using System.Diagnostics;
using GameLogic;
using SkiaSharp;

namespace Bench;

/// <summary>What a frame of the games table costs while six dice roll.</summary>
internal static class Throws
{
    private const double Step = 1 / 60.0;
    private const double Seconds = 1.4;

    private const int Count = 20;

    public static int Run()
    {
        var (steps, recording, rolling, drawing) = Measure();
        Console.WriteLine($"update and layout    {Tell(steps)}");
        Console.WriteLine($"recording            {Tell(recording)}");
        Console.WriteLine($"with rolling dice    {Tell(rolling)}, which the processor draws anew");
        Console.WriteLine($"drawing in memory    {Tell(drawing)}");
        Console.WriteLine($"frames a second      {1000 / (steps.Average() + drawing.Average()):0}");
        Console.WriteLine($"yardstick            {Yardstick.Measure():0} ms");
        return 0;
    }

    /// <summary>Milliseconds of all frames, the shortest first.</summary>
    public static (double[] Steps, double[] Recording, double[] Rolling, double[] Drawing) Measure()
    {
        using var nothing = SKSurface.CreateNull(540, 960);
        using var memory = SKSurface.Create(new SKImageInfo(540, 960));
        Measure(nothing);
        var (steps, rolling, still) = Measure(nothing);
        var (_, drawing, _) = Measure(memory);
        return ([.. steps.Order()], [.. still.Order()], [.. rolling.Order()], [.. drawing.Order()]);
    }

    private static (List<double> Steps, List<double> Draws, List<double> Still) Measure(SKSurface surface)
    {
        using var game = new GameLoop();
        game.View.Resize(540, 960);
        // Whoever has played before is asked how to play; nothing connects by itself.
        game.Prefs.Set(PersistentStorageKeys.UserLaunchedTheGame, 1);
        ClientApp.Start(game);
        Passes(game, 0.5);
        game.Run(() => game.Scenes.Get(SceneNames.Root)!.Container.Get<SceneTransitionController>().LoadAndActivate(SceneNames.Game));
        Passes(game, 0.5);
        var model = game.Run(game.Scenes.Get(SceneNames.Game)!.Container.Get<GameModel>);
        game.Run(() => model.LocalPlayerActorNumber = model.ActivePlayerNumber = 1);

        var (steps, draws, still) = (new List<double>(), new List<double>(), new List<double>());
        for (var i = 0; i < Count; i++)
        {
            game.Run(() => Throw(model));
            for (var (now, end) = (game.Clock.Now, game.Clock.Now + Seconds); game.Clock.Now < end;)
            {
                var begin = Stopwatch.GetTimestamp();
                game.Frame(Step);
                var step = Stopwatch.GetElapsedTime(begin).TotalMilliseconds;
                var draw = Draw(game, surface);
                // Before that they are in the cup, and after that they lie.
                if (game.Clock.Now - now is < 0.65 or > 1.3)
                    continue;
                steps.Add(step);
                draws.Add(draw);
            }
            for (var frame = 0; frame < 50; frame++)
                still.Add(Draw(game, surface));
        }
        return (steps, draws, still);
    }

    private static void Throw(GameModel model)
    {
        model.Dice.Clear();
        model.State = GameModelState.Pick;
        for (var value = 1; value <= 6; value++)
            model.Dice.Add(new GameLogic.Die(isUsed: false, value));
        model.IsRolling = true;
    }

    private static double Draw(GameLoop game, SKSurface surface)
    {
        var begin = Stopwatch.GetTimestamp();
        game.Renderer.Draw(surface);
        return Stopwatch.GetElapsedTime(begin).TotalMilliseconds;
    }

    private static string Tell(double[] times) => $"{times.At(0.5):0.000} ms, one of a hundred {times.At(0.99):0.00}";

    private static void Passes(GameLoop game, double seconds)
    {
        for (var end = game.Clock.Now + seconds; game.Clock.Now < end;)
            game.Frame(Step);
    }
}
