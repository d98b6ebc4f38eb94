using System.Diagnostics;
using Protocol;
using Protocol.Messages;
using Protocol.Realtime;
using Protocol.Wire;

namespace Bench;

/// <summary>
/// How players get in who come by thousands in the same second, as when a server begins again. All of them work on the
/// same machine as the server, and as much.
/// </summary>
internal static class Arrivals
{
    /// <summary>Seconds. Then the game leads to the login screen.</summary>
    private const double Patience = 10;

    private static readonly TimeSpan _longest = TimeSpan.FromMinutes(1);

    public static int Run()
    {
        Console.WriteLine($"Yardstick: {Yardstick.Measure():N0} ms");
        var areAllIn = true;
        foreach (var (players, hasOneCore) in (ReadOnlySpan<(int, bool)>)[(2000, false), (5000, false), (2000, true), (5000, true)])
        {
            var (waits, work) = Measure(players, hasOneCore);
            Console.WriteLine(
                $"{players:N0} players in one second{(hasOneCore ? ", a server with one core" : "")}: {waits.Count(wait => wait <= Patience):N0} are in within {Patience} s, {waits.Length:N0} within {_longest.TotalSeconds} s"
                + (waits.Length > 0 ? $", half of these after {waits.At(0.5):0.0} s and the last one after {waits.At(1):0.0} s" : "")
                + $"; the server works {work.TotalSeconds:0.0} s");
            areAllIn &= waits.Length == players;
        }

        return areAllIn ? 0 : 1;
    }

    /// <returns>Seconds that each player took who got in, the shortest first, and the processor's time that the server took.</returns>
    private static (double[] Waits, TimeSpan Work) Measure(int count, bool hasOneCore)
    {
        using var server = new BuiltServer(hasOneCore: hasOneCore);
        // The first one finds out when it has started.
        var players = new List<Newcomer> { new(server, count) };
        Play(() => players[0].IsIn);
        players[0].Dispose();
        players.Clear();

        var before = server.Work;
        var clock = Stopwatch.StartNew();
        Play(() =>
        {
            while (players.Count < Math.Min(count, clock.Elapsed.TotalSeconds * count))
                players.Add(new Newcomer(server, players.Count));
            return players.Count == count && players.TrueForAll(player => player.IsIn);
        });
        var work = server.Work - before;
        players.ForEach(player => player.Dispose());
        return ([.. players.Where(player => player.IsIn).Select(player => player.Wait).Order()], work);

        void Play(Func<bool> isOver)
        {
            for (var time = Stopwatch.StartNew(); time.Elapsed < _longest && !isOver(); Thread.Sleep(10))
                players.ForEach(player => player.Step());
        }
    }

    /// <summary>Wants to be in the lobby, and tries it as often as the game.</summary>
    private sealed class Newcomer : IConnectionWatcher, IEventWatcher, IDisposable
    {
        private const double SecondsBetweenTries = 3;

        private readonly RealtimeClient _line = new(new TcpDialer { Trusts = _ => true }, TimeProvider.System);
        private readonly Stopwatch _clock = Stopwatch.StartNew();
        private readonly Credentials _credentials;
        private readonly string _host;
        private readonly int _port;
        private double _nextTry;

        public Newcomer(BuiltServer server, int number)
        {
            _credentials = BuiltServer.Guest($"{number:x32}");
            // Whoever has been at a name before is spared some of the work. All players here are one program, but each has a name of his own for this machine.
            _host = $"127.1.{number / 250}.{(number % 250) + 1}";
            _port = server.Port;
            _line.Register(this);
        }

        public bool IsIn { get; private set; }

        /// <summary>Seconds until he was in for good.</summary>
        public double Wait { get; private set; }

        public void Step()
        {
            _line.Service();
            if (_clock.Elapsed.TotalSeconds < _nextTry)
                return;
            _nextTry += SecondsBetweenTries;
            if (_line.State is ClientState.PeerCreated or ClientState.Disconnected)
                _line.Connect(_host, _port, "", _credentials);
        }

        public void Dispose() => _line.Dispose();

        void IConnectionWatcher.ConnectedToMaster() => _line.JoinLobby("dobrix", LobbyType.Sql);

        void IConnectionWatcher.Disconnected(DisconnectCause cause) => IsIn = false;

        void IEventWatcher.EventReceived(ServerEvent received)
        {
            if (received.Code == NetworkCodes.Master.Info && !IsIn)
                (IsIn, Wait) = (true, _clock.Elapsed.TotalSeconds);
        }
    }
}
