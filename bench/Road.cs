using System.Text.RegularExpressions;

namespace Bench;

/// <summary>What a player feels on the way from the first start to his first throw, in the real window.</summary>
/// <param name="LongFrames">Milliseconds of each frame that was missed.</param>
/// <param name="Throw">Milliseconds for a frame while the dice roll, its picture shown.</param>
/// <param name="Thinking">How much of one core the table takes while he looks at what he has thrown.</param>
internal sealed partial record Road(IReadOnlyList<double> LongFrames, double Throw, double Thinking)
{
    public static int Run()
    {
        using var game = new BuiltGame();
        for (var i = 0; i < 3; i++)
        {
            var road = Measure(game);
            Console.WriteLine($"{road.LongFrames.Count} long frames: {string.Join(", ", road.LongFrames)} ms; {road.Throw:0.0} ms for a frame of the throw; {road.Thinking:0%} of a core while the player thinks");
        }
        return 0;
    }

    /// <summary>A client without a window goes the same way on a server of its own and tells where each control is.</summary>
    public static Road Measure(BuiltGame game)
    {
        game.OpenFirst();
        game.WaitFor("'Lobby_Main' is shown");
        using var world = new World();
        using var model = world.Player("model");
        model.Waits(SceneNames.Lobby_Main);
        Clicks("Lobby_Main/Play");
        model.Waits(SceneNames.SelectGameScene);
        game.WaitFor($"'{SceneNames.SelectGameScene}' is shown");
        Clicks($"{SceneNames.SelectGameScene}/[Table] Duel : 100/Play");
        model.Waits(SceneNames.Game, atMost: 60);
        var roll = model.Finds("Game/Roll");
        game.WaitFor("'Game' is shown");
        // The opponent may have the first turn.
        game.WaitFor("GameLogic.RandomRollSignal", meanwhile: () => game.Click(roll));
        game.WaitFor("GameLogic.EndRollSignal");
        Thread.Sleep(3000);
        var thinking = game.Share(TimeSpan.FromSeconds(8));

        var (way, after) = game.Log.Split("GameLogic.EndRollSignal") is [var first, var second, ..] ? (first, second) : default;
        return new Road(BuiltGame.LongFramesIn(way!), BuiltGame.Numbers(Movement(), after!)[0], thinking);

        void Clicks(string control)
        {
            var pixel = model.Finds(control);
            // A player looks first.
            Thread.Sleep(1500);
            game.Click(pixel);
            model.Taps(control);
        }
    }

    [GeneratedRegex(@"Moved for .* frames of ([\d.]+) ms")]
    private static partial Regex Movement();
}
