using System.Text.Json;
using GameLogic;
using Play;
using R3;

namespace Bench.Network;

/// <summary>How a match went for one of its players.</summary>
/// <param name="LostTurns">Ended by the clock, not by him or his dice.</param>
/// <param name="Breaks">Connections that he had to open anew.</param>
/// <param name="Wait">Milliseconds from most of his presses until something happened.</param>
internal sealed record Played(string Own, string Other, int Turns, int LostTurns, int Breaks, double Wait, double LongestWait, double Minutes);

/// <summary>Finds himself a duel on a distant server and plays it to the end, through whatever comes between. A program of its own.</summary>
internal static class FarPlayer
{
    private const string Result = SceneNames.GameOver_DuelGame;
    private const double LongestSearch = 180;
    private const double LongestMatch = 1500;

    /// <summary>Ways on, the most urgent first.</summary>
    private static readonly string[] _ways =
        ["System_Message/Green", "Menu_Logo/Guest", $"{SceneNames.SelectGameScene}/[Table] Duel : {Duels.Stake}/Play", "Lobby_Main/Play"];

    public static int Run(string server, string folder)
    {
        var around = new RealTime(server);
        using var profile = Profile.Open(folder);
        using var player = new TestPlayer(around, profile);
        for (var step = 0; !player.IsSeen("Game/Bank"); step++)
        {
            if (around.Now > LongestSearch)
                throw new PlayException($"There is no match: {string.Join(" | ", player.Texts())}");
            GoesOn(player, step);
        }


        var begin = around.Now;
        var model = player.Get<GameModel>(SceneNames.Game);
        var (lostRolls, waits, breaks, asked) = (new HashSet<int>(), new List<double>(), 0, 0.0);
        player.Game.Run(() =>
        {
            model.StateReactive.Subscribe(Watch);
            player.Get<Signals>(SceneNames.Game).On<LostConnectionSignal>(_ => breaks++);
        });
        while (!player.IsSeen($"{Result}/Banner"))
        {
            if (around.Now - begin > LongestMatch || player.IsSeen("Lobby_Main/Play"))
                throw new PlayException($"The match has no end: {string.Join(" | ", player.Texts())}");
            player.PlaysDuel(model, byKeys: true);
        }

        player.Passes(3);
        var rounds = model.LocalPlayer.Scoreboard.Rounds;
        Console.WriteLine(JsonSerializer.Serialize(new Played(
            player.Reads($"{Result}/Player/Score"),
            player.Reads($"{Result}/Opponent/Score"),
            rounds.Count,
            rounds.Index().Count(round => round.Item.Dobrix && !lostRolls.Contains(round.Index)),
            breaks,
            waits.Order().ElementAtOrDefault(waits.Count / 2),
            waits.DefaultIfEmpty().Max(),
            (around.Now - begin) / 60)));
        return 0;

        void Watch(GameModelState state)
        {
            if (state == GameModelState.Client_WaitingForResponse)
                asked = around.Now;
            else if (model.PreviousState == GameModelState.Client_WaitingForResponse)
                waits.Add((around.Now - asked) * 1000);
            if (state is GameModelState.Dobrix or GameModelState.Client_DobrixRoll && model.IsLocalPlayerActive())
                lostRolls.Add(model.LocalPlayer.Scoreboard.CurrentRoundIndex);
        }
    }

    private static void GoesOn(TestPlayer player, int step)
    {
        if (_ways.FirstOrDefault(player.CanTap) is { } way)
            player.Taps(way);
        else if (player.IsSeen($"{SceneNames.SelectGameScene}/Info"))
            // The table lies somewhere to the left of the first that is shown, or he has gone past it.
            player.Presses(step / 8 % 2 == 0 ? Key.Left : Key.Right);
        player.Passes(1);
    }
}
