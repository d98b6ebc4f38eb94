using System.Diagnostics;
using Microsoft.Extensions.Logging.Abstractions;
using Protocol.Serving;
using Server;
using Server.Settings;

namespace Bench;

/// <summary>What a match costs, and how quickly one server answers when 500 of them run at once.</summary>
internal static class Matches
{
    private const int AtOnce = 500;
    private const int Simulated = 5_000;

    private static readonly TimeSpan _measured = TimeSpan.FromSeconds(30);

    public static int Run()
    {
        Console.WriteLine($"Yardstick: {Yardstick.Measure():N0} ms");
        var settings = ServerSettings.Read(SettingsFolder.Default);
        MeasureOne(settings);
        var isQuick = true;
        foreach (var withFlood in (bool[])[false, true])
        {
            var (answers, busy) = MeasureAll(settings, withFlood);
            Tell(answers, busy, withFlood);
            isQuick &= answers.At(0.99) < 10;
        }

        return isQuick ? 0 : 1;
    }

    private static void Tell(double[] answers, double busy, bool withFlood) =>
        Console.WriteLine(
            $"{AtOnce} duels at once{(withFlood ? " and a flooding peer" : "")}: {answers.Length / _measured.TotalSeconds:N0} requests a second, answered after "
            + $"{answers.At(0.5):0.00} ms (median), {answers.At(0.99):0.00} ms (99 %), {answers.At(1):0.00} ms (all); "
            + $"one thread, server and clients together, {busy:P0} busy");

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
        var running = Enumerable.Range(0, AtOnce).Select(_ => duels.Begin(person, powerDice: 0)).ToList();
        for (var i = 0; i < AtOnce * 100; i++)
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

    /// <summary>The whole server with its accounts on disk, and a thousand clients at the pace of people.</summary>
    /// <returns>Milliseconds from request to answer, the shortest first, and how much of the time the one thread worked.</returns>
    /// <param name="withFlood">One more peer does all it can to keep the server from them.</param>
    public static (double[] Answers, double Busy) MeasureAll(ServerSettings settings, bool withFlood = true)
    {
        var folder = Directory.CreateTempSubdirectory("dobrix-bench-");
        try
        {
            var options = new ServerOptions { DataFolder = folder.FullName, ComputerJoinsAfter = null, HasHelpers = true };
            using var server = new GameServer(options, settings, TimeProvider.System, NullLogger.Instance);
            var network = new LocalNetwork(server.Listener);
            var players = Enumerable.Range(0, AtOnce * 2).Select(number => new BenchPlayer(network, settings, number)).ToList();
            Flooder? flooder = null;
            while (players.Exists(player => !player.IsPlaying))
                Step();

            flooder = withFlood ? new Flooder(network) : null;
            players.ForEach(player => player.Waits.Clear());
            var clock = Stopwatch.StartNew();
            var busy = TimeSpan.Zero;
            while (clock.Elapsed < _measured)
            {
                var begin = clock.Elapsed;
                if (Step())
                    busy += clock.Elapsed - begin;
                else
                    Thread.Sleep(0);
            }

            return ([.. players.SelectMany(player => player.Waits).Select(wait => wait.TotalMilliseconds).Order()], busy / _measured);

            bool Step()
            {
                var moved = server.Step();
                flooder?.Step();
                foreach (var player in players)
                    moved |= player.Step();
                return moved;
            }
        }
        finally
        {
            folder.Delete(recursive: true);
        }
    }
}
