using System.Diagnostics;
using GameLogic;
using Xunit.Abstractions;

namespace Play.Matches;

/// <summary>
/// Whole matches of real clients against the real server. After every message each client must believe what the server
/// knows, and each account changes by its stake and its prize, once.
/// </summary>
public sealed class WholeMatchTests(ITestOutputHelper output)
{
    private const int DuelPrize = 190;
    private const int RiskPrize = 150;

    private static readonly GameModelState[] _statesOfTurn =
    [
        GameModelState.StartRound, GameModelState.Pick, GameModelState.Dobrix, GameModelState.UnDobrix,
        GameModelState.Client_FreeRoll, GameModelState.Client_WaitingForResponse,
    ];

    [Fact]
    public void Duels_from_many_seeds_and_their_rematches()
    {
        var rounds = new List<IRound>();
        Measure(tables: 4, matches: 25, world => world.Duel(), (world, seed) =>
        {
            PlayDuel(world, seed);
            rounds.AddRange(world.Clients.SelectMany(client => client.Model.LocalPlayer.Scoreboard.Rounds));
        });
        Assert.All<Func<IRound, bool>>(
            [round => round.AdditionalRoll, round => round.DoublePoints, round => round.UnDobrix, round => round.Dobrix, round => round.Score < 0],
            happened => Assert.Contains(rounds, round => happened(round)));
    }

    [Fact]
    public void Connections_may_break_at_any_step_of_a_turn()
    {
        var seen = new HashSet<(Loss, GameModelState)>();
        Measure(tables: 4, matches: 25, world => world.Duel(), (world, seed) => PlayDuel(world, seed, new Trouble(world, seed, seen)));
        foreach (var loss in Enum.GetValues<Loss>())
            foreach (var state in _statesOfTurn)
                Assert.Contains((loss, state), seen);
    }

    [Fact]
    public void Duels_against_a_player_run_by_the_server() => Measure(
        tables: 2,
        matches: 5,
        world =>
        {
            world.Client().LooksFor(StartCreatingRoomSignal.Duel);
            world.Until(() => world.Clients[0].Line.CurrentRoom!.PlayerCount == 2);
        },
        (world, seed) =>
        {
            var match = new PlayedMatch(world, seed);
            match.Play();
            match.CheckAccounts(DuelPrize);
        });

    [Fact]
    public void Risk_tables_have_a_goal_and_no_opponent() => Measure(
        tables: 10,
        matches: 1,
        world => world.Client().LooksFor(StartCreatingRoomSignal.Risk),
        (world, seed) =>
        {
            var match = new PlayedMatch(world, seed);
            match.Play(new Trouble(world, seed, []));
            match.CheckAccounts(RiskPrize);
        });

    private void Measure(int tables, int matches, Action<MatchWorld> sitDown, Action<MatchWorld, int> play)
    {
        var time = Stopwatch.StartNew();
        for (var table = 0; table < tables; table++)
        {
            using var world = new MatchWorld(table);
            sitDown(world);
            for (var match = 0; match < matches; match++)
                play(world, (table * matches) + match);
        }
        output.WriteLine($"{tables * matches / time.Elapsed.TotalSeconds:0.0} matches a second");
    }

    private static void PlayDuel(MatchWorld world, int seed, Trouble? trouble = null)
    {
        var match = new PlayedMatch(world, seed);
        match.Play(trouble);
        match.CheckAccounts(DuelPrize);
        Assert.Single(world.Clients, client => client.End.IsWon);
        Assert.All(world.Clients, client => Assert.Equal(0, client.Refusals));
    }
}
