using System.Diagnostics;
using System.Runtime;
using Server.Loop;
using Server.Settings;

namespace Bench;

/// <summary>What a match costs, and how quickly one server answers through real sockets when many of them run at once.</summary>
internal static class Matches
{
    private const int Simulated = 5_000;
    private const int Kept = 500;
    private const int ComeInOneSecond = 200;

    private static readonly TimeSpan _measured = TimeSpan.FromSeconds(30);
    private static readonly TimeSpan _settling = TimeSpan.FromSeconds(1);
    private static readonly TimeSpan _gathering = TimeSpan.FromMinutes(3);

    public static int Run()
    {
        Console.WriteLine($"Yardstick: {Yardstick.Measure():N0} ms");
        var settings = ServerSettings.Read(SettingsFolder.Default);
        MeasureOne(settings);
        var isQuick = true;
        foreach (var (atOnce, withFlood) in (ReadOnlySpan<(int, bool)>)[(500, false), (500, true), (2000, false), (5000, false)])
        {
            var (answers, work) = MeasureAll(settings, atOnce, withFlood);
            Console.WriteLine(
                $"{atOnce:N0} duels at once{(withFlood ? " and a flooding peer" : "")}: {answers.Length / _measured.TotalSeconds:N0} requests a second, answered after "
                + $"{answers.At(0.5):0.00} ms (median), {answers.At(0.99):0.00} ms (99 %), {answers.At(1):0.00} ms (all); "
                + $"the server takes {work / _measured:P0} of a core, {work.TotalMicroseconds / answers.Length:N0} µs for each");
            isQuick &= answers.At(0.99) < (atOnce > 2000 ? 20 : 10);
        }

        return isQuick ? 0 : 1;
    }

    /// <summary>Time and memory of one duel, the thinking of both players included.</summary>
    private static void MeasureOne(ServerSettings settings)
    {
        var person = settings.Opponents.Strengths[OpponentSettings.Normal];
        var duels = new SimulatedDuel(settings, seed: 1);
        Play(500);
        var clock = Stopwatch.StartNew();
        Play(Simulated);
        Console.WriteLine($"One duel: {clock.Elapsed.TotalMicroseconds / Simulated:N0} µs from the first roll to the result");

        var before = GC.GetTotalMemory(forceFullCollection: true);
        var running = Enumerable.Range(0, Kept).Select(_ => duels.Begin(person, powerDice: 0)).ToList();
        for (var i = 0; i < Kept * 100; i++)
            duels.RunNext();
        var after = GC.GetTotalMemory(forceFullCollection: true);
        Console.WriteLine($"          {(after - before) / 1024.0 / running.Count:0.0} KB while it runs");

        void Play(int count)
        {
            for (var i = 0; i < count; i++)
            {
                duels.Begin(person, powerDice: 0);
                duels.Finish();
            }
        }
    }

    /// <summary>The whole server with its accounts on disk, and two clients for each duel at the pace of people.</summary>
    /// <param name="withFlood">One more peer does all it can to keep the server from them.</param>
    /// <returns>Milliseconds from request to answer, the shortest first, and the processor's time that the server took.</returns>
    public static (double[] Answers, TimeSpan Work) MeasureAll(ServerSettings settings, int atOnce, bool withFlood)
    {
        using var server = new BuiltServer();
        var players = new List<BenchPlayer>();
        var thoughts = new ServerLoop(TimeProvider.System, error => throw error);
        var serviced = Stopwatch.StartNew();
        var next = 0;
        Flooder? flooder = null;
        for (var clock = Stopwatch.StartNew(); players.Count < atOnce * 2 || players.Exists(player => !player.IsPlaying);)
        {
            // They come one after the other, as people do.
            while (players.Count < Math.Min(atOnce * 2, clock.Elapsed.TotalSeconds * ComeInOneSecond))
                players.Add(new BenchPlayer(server, settings, players.Count, thoughts));
            Step();
            _ = server.Work;
            if (clock.Elapsed > _gathering)
                throw new InvalidOperationException($"After {_gathering.TotalMinutes} minutes only {players.Count(player => player.IsPlaying):N0} of {atOnce * 2:N0} players are at their tables.");
        }

        flooder = withFlood ? new Flooder(server) : null;
        // Where this program stands still to tidy up its memory, all answers seem late. It does so once more now.
        GC.TryStartNoGCRegion(1L << 30);
        Play(_settling);
        players.ForEach(player => player.Waits.Clear());
        var before = server.Work;
        Play(_measured);
        var work = server.Work - before;
        if (GCSettings.LatencyMode == GCLatencyMode.NoGCRegion)
            GC.EndNoGCRegion();
        return ([.. players.SelectMany(player => player.Waits).Select(wait => wait.TotalMilliseconds).Order()], work);

        void Play(TimeSpan time)
        {
            for (var clock = Stopwatch.StartNew(); clock.Elapsed < time;)
                Step();
        }

        void Step()
        {
            flooder?.Step();
            if (!thoughts.Step())
                Thread.Sleep(1);

            // Each once a second, for the signs of life, and never all at once: that would hold up the arrival of answers.
            for (; next < Math.Min(players.Count, serviced.Elapsed.TotalSeconds * players.Count); next++)
                players[next].Service();
            if (next < players.Count)
                return;
            next = 0;
            serviced.Restart();
        }
    }
}
