using System.Diagnostics;
using Protocol;
using Protocol.Messages;
using Protocol.Realtime;
using Protocol.Wire;
using Server.Loop;

namespace Bench;

/// <summary>How thousands of players get in who come in the same second, as when a server begins again. They work on the same machine.</summary>
internal static class Arrivals
{
    /// <summary>Seconds. Then the game leads to the login screen.</summary>
    private const double Patience = 10;

    private static readonly TimeSpan _longest = TimeSpan.FromMinutes(1);

    public static int Run()
    {
        Console.WriteLine($"Yardstick: {Yardstick.Measure():N0} ms");
        var areAllIn = true;
        foreach (var players in (ReadOnlySpan<int>)[2000, 5000])
        {
            var (waits, work) = Measure(players);
            Console.WriteLine(
                $"{players:N0} players in one second: {waits.Count(wait => wait <= Patience):N0} get in within {Patience} s, {waits.Length:N0} in all, "
                + $"half of them after {waits.At(0.5):0.0} s and the last one after {waits.At(1):0.0} s; the server works {work.TotalSeconds:0.0} s");
            areAllIn &= waits.Length == players;
        }

        return areAllIn ? 0 : 1;
    }

    /// <returns>Seconds that each player who got in took for it, the shortest first, and the processor's time that the server took.</returns>
    private static (double[] Waits, TimeSpan Work) Measure(int count)
    {
        using var server = new BuiltServer();
        var thoughts = new ServerLoop(TimeProvider.System, error => throw error);
        var players = new List<Newcomer> { new(server, 0, thoughts) };
        Play(() => players[0].IsIn);

        var before = server.Work;
        players.Clear();
        var clock = Stopwatch.StartNew();
        Play(() =>
        {
            while (players.Count < Math.Min(count, clock.Elapsed.TotalSeconds * count))
                players.Add(new Newcomer(server, players.Count + 1, thoughts));
            return players.Count == count && players.TrueForAll(player => player.IsIn);
        });
        var work = server.Work - before;
        players.ForEach(player => player.Dispose());
        return ([.. players.Where(player => player.IsIn).Select(player => player.Wait.TotalSeconds).Order()], work);

        void Play(Func<bool> isOver)
        {
            for (var time = Stopwatch.StartNew(); time.Elapsed < _longest && !isOver();)
            {
                if (!thoughts.Step())
                    Thread.Sleep(1);
            }
        }
    }

    /// <summary>Somebody who wants to be in the lobby, and tries it again as often as the game.</summary>
    private sealed class Newcomer : IConnectionWatcher, IEventWatcher, IDisposable
    {
        private static readonly TimeSpan _betweenTries = TimeSpan.FromSeconds(3);

        private readonly Stopwatch _clock = Stopwatch.StartNew();
        private readonly RealtimeClient _line = new(new TcpDialer { IsAwaited = () => true, Trusts = _ => true }, TimeProvider.System);
        private readonly ServerLoop _thoughts;
        private readonly BuiltServer _server;
        private readonly int _number;

        public Newcomer(BuiltServer server, int number, ServerLoop thoughts)
        {
            (_server, _number, _thoughts) = (server, number, thoughts);
            _line.Register(this);
            _line.Stirred += () => thoughts.Post(_line.Service);
            Try();
        }

        public bool IsIn { get; private set; }

        /// <summary>Until he was in for good.</summary>
        public TimeSpan Wait { get; private set; }

        public void Dispose() => _line.Dispose();

        void IConnectionWatcher.ConnectedToMaster() => _line.JoinLobby("dobrix", LobbyType.Sql);

        void IConnectionWatcher.Disconnected(DisconnectCause cause) => IsIn = false;

        void IEventWatcher.EventReceived(ServerEvent received)
        {
            if (received.Code == NetworkCodes.Master.Info && !IsIn)
                (IsIn, Wait) = (true, _clock.Elapsed);
        }

        private void Try()
        {
            _line.Service();
            if (_line.State is ClientState.PeerCreated or ClientState.Disconnected)
            {
                var credentials = new Credentials($"{_number:x32}");
                foreach (var (name, value) in (ReadOnlySpan<(string, string)>)[("uid", $"{_number:x32}"), ("version", "1.0.0"), ("acc_type", "0")])
                    credentials.Add(name, value);
                // To a name that he knows somebody comes back more cheaply, and all players here are one program: each has a name of his own for this machine.
                _line.Connect($"127.1.{_number / 250}.{(_number % 250) + 1}", _server.Port, "", credentials);
            }

            _thoughts.After(_betweenTries, Try);
        }
    }
}
