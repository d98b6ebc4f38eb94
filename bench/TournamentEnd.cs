using System.Diagnostics;
using System.Runtime;
using Microsoft.Extensions.Logging.Abstractions;
using Protocol;
using Protocol.Messages;
using Protocol.Realtime;
using Server;
using Server.Accounts;
using Server.Loop;
using Server.Matches;
using Server.Settings;
using Server.Tournaments;

namespace Bench;

/// <summary>How long anybody waits for the server while a tournament ends in which thousands have played.</summary>
internal static class TournamentEnd
{
    private const int Players = 10_000;
    private const int InLobby = 1_000;
    private const int AtTables = 200;
    private const int ComeInOneSecond = 200;

    /// <summary>For the players to get their accounts, to come, and to begin their matches.</summary>
    private static readonly TimeSpan _gathering = TimeSpan.FromSeconds(30);

    /// <summary>Measured before the places are final, and after the last player has heard of his.</summary>
    private static readonly TimeSpan _margin = TimeSpan.FromSeconds(2);

    private static readonly TimeSpan _patience = TimeSpan.FromSeconds(30);

    /// <returns>Milliseconds from request to answer, the shortest first.</returns>
    public static double[] Measure(ServerSettings settings)
    {
        var end = DateTimeOffset.MaxValue;
        using var server = new BuiltServer(folder => end = Prepare(folder, settings));
        var thoughts = new ServerLoop(TimeProvider.System, error => throw error);
        var (tables, lobby) = (new List<BenchPlayer>(), new List<Onlooker>());
        for (var clock = Stopwatch.StartNew(); DateTimeOffset.UtcNow < end - _margin; Step())
        {
            while (tables.Count + lobby.Count < Math.Min(AtTables + InLobby, clock.Elapsed.TotalSeconds * ComeInOneSecond))
            {
                if (tables.Count < AtTables)
                {
                    tables.Add(new BenchPlayer(server, settings, tables.Count, thoughts));
                    EachSecond(tables[^1].Service);
                }
                else
                {
                    // They are settled last.
                    lobby.Add(new Onlooker(server, Players - 1 - lobby.Count, thoughts));
                    EachSecond(lobby[^1].Ask);
                }
            }
        }

        var come = lobby.Count(player => player.Waits.Count > 0);
        if (come < InLobby || tables.Exists(player => !player.IsPlaying))
            throw new TimeoutException($"This machine is too busy to measure the end of a tournament: before it only {come:N0} players of {InLobby:N0} were in the lobby, and {tables.Count(player => player.IsPlaying):N0} of {AtTables:N0} at their tables.");
        GC.TryStartNoGCRegion(1L << 30);
        tables.ForEach(player => player.Waits.Clear());
        lobby.ForEach(player => player.Waits.Clear());
        while (lobby.Exists(player => !player.KnowsPlace))
        {
            Step();
            if (DateTimeOffset.UtcNow > end + _patience)
                throw new TimeoutException($"This machine is too busy to measure the end of a tournament: {lobby.Count(player => !player.KnowsPlace):N0} players haven't heard of their places.");
        }

        for (var clock = Stopwatch.StartNew(); clock.Elapsed < _margin;)
            Step();
        if (GCSettings.LatencyMode == GCLatencyMode.NoGCRegion)
            GC.EndNoGCRegion();
        return [.. tables.SelectMany(player => player.Waits).Concat(lobby.SelectMany(player => player.Waits)).Select(wait => wait.TotalMilliseconds).Order()];

        void Step()
        {
            if (!thoughts.Step())
                Thread.Sleep(1);
        }

        void EachSecond(Action action) => thoughts.After(TimeSpan.FromSeconds(1), () =>
        {
            EachSecond(action);
            action();
        });
    }

    /// <summary>All have played in the same tournament, on a server that was first started when its end was still far.</summary>
    /// <returns>When the places are final.</returns>
    private static DateTimeOffset Prepare(string folder, ServerSettings settings)
    {
        var today = DateTimeOffset.UtcNow;
        var length = new TournamentCalendar(settings.Tournaments, today, length: null).At(today)[0].Closes - today;
        using var server = new GameServer(new ServerOptions { DataFolder = folder }, settings, new Earlier(length - _gathering), NullLogger.Instance);
        var run = ((TournamentRuns)server.Tournaments).Running[0];
        for (var i = 0; i < Players; i++)
        {
            var player = server.Accounts.Enter(Identity.Guest($"{i:x32}"), "").Id;
            var match = $"{i}";
            server.Accounts.Open(new OpenMatch(match, new Stake(run.Kind.Bet.Type, run.Kind.Bet.Value), [player]));
            server.Accounts.Close(match, [new MatchResult
            {
                AccountId = player, Mode = MatchMode.Tournament, Bet = run.Kind.Bet.Value, IsWon = true, Score = 1000 + (i * 7919 % Players), OpponentMark = 50, TournamentId = run.Id,
            }]);
        }

        return run.Closes;
    }

    private sealed class Earlier(TimeSpan by) : TimeProvider
    {
        public override DateTimeOffset GetUtcNow() => base.GetUtcNow() - by;
    }

    /// <summary>A player who looks at the tournaments and asks something small once a second.</summary>
    private sealed class Onlooker : IConnectionWatcher, IEventWatcher
    {
        private readonly RealtimeClient _line;
        private bool _isLooking;
        private bool _isWaiting;
        private long _asked;
        private long _arrived;

        public Onlooker(BuiltServer server, int number, ServerLoop thoughts)
        {
            _line = new RealtimeClient(server.Road, TimeProvider.System);
            _line.Register(this);
            _line.Stirred += () =>
            {
                Volatile.Write(ref _arrived, Stopwatch.GetTimestamp());
                thoughts.Post(_line.Service);
            };
            _line.ResponseReceived += _ =>
            {
                Waits.Add(Stopwatch.GetElapsedTime(_asked, Volatile.Read(ref _arrived)));
                _isWaiting = false;
            };
            _line.Connect("localhost", server.Port, "", BuiltServer.Guest($"{number:x32}"));
        }

        public List<TimeSpan> Waits { get; } = [];

        public bool KnowsPlace { get; private set; }

        public void Ask()
        {
            _line.Service();
            if (!_isLooking || _isWaiting)
                return;
            _isWaiting = true;
            _asked = Stopwatch.GetTimestamp();
            _line.PingCommand(Table.Empty);
        }

        void IConnectionWatcher.ConnectedToMaster() => _line.JoinLobby("dobrix", LobbyType.Sql);

        void IEventWatcher.EventReceived(ServerEvent received)
        {
            KnowsPlace |= received.Code == NetworkCodes.Master.TournamentReward;
            if (received.Code == NetworkCodes.Master.Info && !_isLooking)
                _isLooking = _line.OpCustomCommand(new Table { [ParameterCodes.RequestCode] = (short)NetworkCodes.Master.SubscribeToTournaments, [ParameterCodes.Content] = Table.Empty });
        }
    }
}
