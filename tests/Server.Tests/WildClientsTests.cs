using Protocol;
using Protocol.Lobby;
using Protocol.Messages;
using Protocol.Realtime;

namespace Server.Tests;

/// <summary>
/// Connections that ask for anything at any time, some of them with the same account. Whatever they do, chips are only
/// paid for matches, and every match comes to an end.
/// </summary>
public sealed class WildClientsTests
{
    private const int Bet = 100;
    private const int Prize = 190;
    private const int RiskPrize = 150;

    private static readonly string[] _rows = ["1", "5", "11", "15", "55", "111", "123456", "222", ""];

    private readonly List<string?> _rooms = [null];
    private readonly List<int> _players = [];
    private int _requests;

    [Theory]
    [InlineData(100)]
    [InlineData(101)]
    [InlineData(102)]
    public void Chips_are_neither_made_nor_lost(int seed)
    {
        var chance = new Random(seed);
        using var server = new TestServer(options => options with { ComputerJoinsAfter = TimeSpan.FromSeconds(20), Seed = seed }, isJudged: true, hasEvents: false);
        // The second and the last have the same player.
        var clients = "abcdeb".Select(device => server.Player(device)).ToArray();
        var accounts = clients.Select(client => client.Id).Distinct().ToArray();
        // What is given once is theirs already: for the first lesson, for new levels, and with the free day in the club.
        foreach (var id in accounts)
            server.Game.Accounts.Change(id, account => account with
            {
                Level = 5, RewardedLevel = 100, DidTutorial = true, DidTryVip = true, Friends = account.Friends with { All = [.. accounts.Where(other => other != id)] },
            });
        _players.AddRange(accounts);
        var begin = accounts.Sum(id => server.Game.Accounts.Get(id).Chips);

        for (var i = 0; i < 3000; i++)
        {
            Act(clients[chance.Next(clients.Length)], chance);
            if (chance.Next(3) > 0)
                server.Pass(chance.Next(10) == 0 ? chance.Next(40) : chance.NextDouble());
            if (chance.Next(800) == 0)
                server.KillAndStart();
        }

        foreach (var client in clients)
            client.Line.Disconnect();
        server.Pass(3000);
        Assert.Equal(0, server.Game.Rooms.Count);
        // A stake that nobody has closed would be given back now.
        server.KillAndStart();
        Assert.Equal(0, server.Game.Accounts.ReturnedStakes);
        var ends = accounts.Select(server.Game.Accounts.Get).ToArray();
        var (games, duels, risks) = (ends.Sum(end => end.Duels.Games + end.Risks.Games), ends.Sum(end => end.Duels.Wins), ends.Sum(end => end.Risks.Wins));
        // A match whose stakes went back is none.
        Assert.Equal(begin - Bet * games + Prize * duels + RiskPrize * risks, ends.Sum(end => end.Chips));
        Assert.True(games > 10 && duels > 0, $"{games} matches, {duels} won");
    }

    private void Act(TestClient client, Random chance)
    {
        var line = client.Line;
        if (line.CurrentRoom is { } room && !_rooms.Contains(room.Name))
            _rooms.Add(room.Name);
        if (line.State == ClientState.Disconnected)
        {
            _ = chance.Next(3) > 0 ? line.Reconnect() : line.ReconnectAndRejoin();
            return;
        }
        if (chance.Next(3) == 0 && MeetsFriend(client, chance))
            return;
        _ = chance.Next(40) switch
        {
            0 => Disconnects(line),
            < 4 => line.JoinLobby("dobrix", LobbyType.Sql),
            < 7 => line.CreateRoom(Duel(isForFriend: chance.Next(3) == 0)),
            7 => line.CreateRoom(Risk()),
            < 12 => line.JoinRandomRoom(new Table { { "C0", Bet } }, 2, $"C0={Bet} AND C1=0"),
            12 => _rooms[chance.Next(_rooms.Count)] is { } any && line.JoinRoom(any),
            13 => _rooms[^1] is { } last && line.RejoinRoom(last),
            14 => line.LeaveRoom(becomeInactive: chance.Next(2) == 0),
            < 22 => line.SetPlayerProperties(new Table { { "ready", chance.Next(5) > 0 } }),
            < 25 when (short)chance.Next(200) is var code and not NetworkCodes.Master.OpenFreeChest =>
                line.OpCustomCommand(new Table { { ParameterCodes.RequestCode, code }, { ParameterCodes.Content, Table.Empty } }),
            _ => line.RaiseEvent(NetworkCodes.Game.EventCode, Move(chance)),
        };
    }

    private static bool Disconnects(RealtimeClient line)
    {
        line.Disconnect();
        return true;
    }

    /// <summary>What two friends do on the way to a duel, and what keeps them from it.</summary>
    private bool MeetsFriend(TestClient client, Random chance)
    {
        var line = client.Line;
        if (line.CurrentRoom is { } room)
            return room.PlayerCount == 2
                ? line.SetPlayerProperties(new Table { { "ready", true } })
                : room.CustomProperties["C1"] is true && Sends(line, new InviteToPlay([_players[chance.Next(_players.Count)]], [1]));
        if (client.Pushes.Count == 0)
            return false;
        var invitation = client.Pushes[^1].Get<string>("r");
        return chance.Next(4) > 0 ? line.JoinRoom(invitation) : Sends(line, new DeclineInvitation(invitation));
    }

    private static bool Sends<T>(RealtimeClient line, T asked) where T : class => line.OpCustomCommand(new Table
    {
        { ParameterCodes.RequestCode, (short)TableRecord.Kind<T, RequestAttribute>().Code }, { ParameterCodes.Content, TableRecord.ToTable(asked) },
    });

    private static RoomOptions Duel(bool isForFriend) => new()
    {
        MaxPlayers = 2,
        Plugins = ["dobrix"],
        CustomProperties = new Table { { "C0", Bet }, { "C1", isForFriend }, { "logicName", "dobrix" } },
        LobbyProperties = ["C0", "C1"],
    };

    private static RoomOptions Risk() => new()
    {
        MaxPlayers = 1,
        Plugins = ["dobrix"],
        CustomProperties = new Table { { "C0", Bet }, { "C2", true }, { "C3", 1.5f }, { "logicName", "dobrix" } },
        LobbyProperties = ["C0", "C2", "C3"],
    };

    /// <summary>One or two steps, as a client may send them; now and then with a number that was used before.</summary>
    private Table Move(Random chance)
    {
        var steps = Enumerable.Range(0, chance.Next(1, 3)).Select(_ => chance.Next(5) switch
        {
            0 or 1 => (NetworkCodes.Game.RollRequest, Table.Empty),
            2 => (NetworkCodes.Game.ValidateTurnRequest, NetworkRequestBuilder.ByteKeyed(_rows[chance.Next(_rows.Length)])),
            3 => (NetworkCodes.Game.EndRoundRequest, NetworkRequestBuilder.ByteKeyed(chance.Next(2) == 0 ? "collect" : "dobrix")),
            _ => (NetworkCodes.Game.UsePowerDiceRequest, NetworkRequestBuilder.ByteKeyed(chance.Next(2) == 0 ? "-F" : "AR")),
        }).ToArray();
        var number = chance.Next(10) == 0 ? _requests : ++_requests;
        return NetworkRequestBuilder.ByteKeyed(
            NetworkCodes.Game.ComposedRequest,
            NetworkRequestBuilder.ByteKeyed(number, steps.Select(step => step.Item1).ToArray(), steps.Select(step => step.Item2).ToArray()));
    }
}
