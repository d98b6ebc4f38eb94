using System.Text.RegularExpressions;

namespace Bench;

/// <summary>What a player feels on the way from the first start to his first throw, in the real window.</summary>
/// <param name="LongFrames">Milliseconds of each frame that was missed.</param>
/// <param name="Throw">Milliseconds for a frame while the dice roll, its picture shown.</param>
/// <param name="Thinking">How much of one core the table takes while he looks at what he has thrown.</param>
internal sealed partial record Road(IReadOnlyList<double> LongFrames, double Throw, double Thinking)
{
    // What the log says of the player's own throw, and of the end of anybody's.
    private const string Throws = "GameLogic.RandomRollSignal", HasThrown = "GameLogic.EndRollSignal";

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
        game.WaitFor(Throws, meanwhile: () => game.Click(roll));
        game.WaitFor(HasThrown, after: Throws);
        Thread.Sleep(3000);
        var thinking = game.Share(TimeSpan.FromSeconds(8));

        var way = game.Log.Split(Throws);
        var end = way[1].IndexOf(HasThrown, StringComparison.Ordinal);
        return new Road(BuiltGame.LongFramesIn(way[0] + way[1][..end]), BuiltGame.Numbers(Movement(), way[1][end..])[0], thinking);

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
