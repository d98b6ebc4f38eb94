using System.Diagnostics;
using Xunit.Abstractions;

namespace Play.Matches;

/// <summary>
/// Whole duels between two real clients. After every message both must believe what the server knows, and each account
/// changes by its stake and its prize, once.
/// </summary>
public sealed class WholeMatchTests(ITestOutputHelper output)
{
    private const int Stake = 100;
    private const int Prize = 190;

    [Fact]
    public void Many_duels_from_their_seeds_and_their_rematches() => Measure(tables: 20, matches: 50, (world, seed) => PlayMatch(world, seed));

    [Fact]
    public void Connections_may_break_at_any_step()
    {
        var seen = new HashSet<string>();
        Measure(tables: 40, matches: 50, (world, seed) =>
        {
            var trouble = new Trouble(world, seed);
            PlayMatch(world, seed, trouble);
            seen.UnionWith(trouble.Seen);
        });
        output.WriteLine(string.Join('\n', seen.Order()));
    }

    private void Measure(int tables, int matches, Action<MatchWorld, int> play)
    {
        var time = Stopwatch.StartNew();
        for (var table = 0; table < tables; table++)
        {
            using var world = new MatchWorld(table);
            world.Duel();
            for (var match = 0; match < matches; match++)
                play(world, (table * matches) + match);
        }
        output.WriteLine($"{tables * matches / time.Elapsed.TotalSeconds:0.0} matches a second");
    }

    private static void PlayMatch(MatchWorld world, int seed, Trouble? trouble = null)
    {
        world.Until(() => world.Clients.All(client => client.Line.InRoom), most: 60);
        var players = world.Clients.Select((client, index) => (Client: client, Hand: new RestlessPlayer(client, (seed * 2) + index), Ended: client.End.Count, Chips: Chips(client))).ToList();
        foreach (var client in world.Clients)
            client.CallsReady();

        for (var frames = 0; players.Exists(player => player.Client.End.Count == player.Ended); frames++)
        {
            Assert.True(frames < 10000, $"The match of seed {seed} stands still.\n{string.Join('\n', world.Clients)}");
            world.Frame();
            foreach (var client in world.Clients.Where(client => client.IsUpToDate))
                if (world.Referee.Snapshot(client.Line.LocalPlayer!.ActorNumber) is { } snapshot)
                    client.AssertAgrees(snapshot);
            foreach (var (client, hand, ended, _) in players)
                if (client.End.Count > ended)
                    continue;
                else if (trouble == null)
                    hand.Acts();
                else
                    trouble.Around(client, hand.Acts, chances: 12);
        }

        Assert.Single(world.Clients, client => client.End.IsWon);
        foreach (var (client, _, _, chips) in players)
        {
            var prize = client.End.IsWon ? Prize : 0;
            Assert.Equal(prize, client.End.Result.Get<int>(4));
            Assert.Equal(chips - Stake + prize, Chips(client));
        }

        int Chips(MatchClient client) => world.Server.Accounts.Get(client.Id).Chips;
    }
}
