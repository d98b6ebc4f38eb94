using Protocol;
using Protocol.Lobby;
using Protocol.Messages;

namespace Server.Tests;

/// <summary>Rooms, accounts and referees together, as two clients meet them.</summary>
public sealed class MatchTests
{
    [Fact]
    public void A_duel_begins_when_both_are_ready_and_a_killed_server_gives_the_bets_back()
    {
        using var server = new TestServer(isJudged: true);
        var (ada, bob) = (server.Player('a'), server.Player('b'));
        Search(ada);
        bob.Do(line => line.JoinRandomRoom(new Table { { "C0", 100 } }, 2, "C0=100 AND C1=0"));
        Assert.Equal((190, 10, 30), (Room(bob, "bank"), Room(bob, "maxRounds"), Room(bob, "action_timeout")));

        Ready(ada);
        Assert.Equal(0, ada.Count(NetworkCodes.Game.EventCode));
        Ready(bob);

        foreach (var client in new[] { ada, bob })
        {
            Assert.Equal(NetworkCodes.Game.StartGameResponse, client.Events.Single(one => one.Code == NetworkCodes.Game.EventCode).Content[0]);
            Assert.Null(client.Line.LocalPlayer!.CustomProperties["ready"]);
            Assert.Equal(2900, client.Line.LocalPlayer.CustomProperties["balance1"]);
            Assert.Equal(2900, server.Game.Accounts.Get(client.Id).Chips);
        }

        server.KillAndStart();
        Assert.Equal(3000, server.Player('a').Info[1]);
        Assert.Equal(3000, server.Player('b').Info[1]);
    }

    [Fact]
    public void Whoever_has_won_all_his_duels_is_shown_so_while_he_plays_another()
    {
        using var server = new TestServer(isJudged: true);
        var (ada, bob) = (server.Player('a'), server.Player('b'));
        server.Game.Accounts.Change(ada.Id, account => account with { Duels = account.Duels with { Games = 1, Wins = 1 } });
        Search(ada);
        bob.Do(line => line.JoinRandomRoom(new Table { { "C0", 100 } }, 2, "C0=100 AND C1=0"));
        Ready(ada);
        Ready(bob);
        Assert.Equal(["100", "0"], bob.Line.CurrentRoom!.Players.Select(player => player.CustomProperties["winRate"]));
    }

    [Fact]
    public void A_lonely_player_gets_company_and_can_play_to_the_end()
    {
        using var server = new TestServer(options => options with { ComputerJoinsAfter = TimeSpan.FromSeconds(4), Seed = 1 }, isJudged: true);
        var ada = server.Player();
        Search(ada);

        server.Pass(3.9);
        Assert.Single(ada.Line.CurrentRoom!.Players);
        server.Pass(0.2);
        Assert.Equal(2, ada.Line.CurrentRoom.PlayerCount);
        Ready(ada);

        // She never touches the dice: every turn of hers runs out.
        server.Pass(1000);
        var end = ada.Events.Last(one => one.Code == NetworkCodes.Game.EventCode).Content;
        Assert.Contains("50", end.ToString(), StringComparison.Ordinal);

        ada.Do(line => line.LeaveRoom(becomeInactive: true));
        ada.JoinLobby();
        server.Pass(1);
        Assert.Equal(2900, ada.Info[1]);
        Assert.StartsWith("{\"Total Games\": \"1\", \"Wins\": \"0\",", ada.Info.Get<Table>(15)["duel"]!.ToString(), StringComparison.Ordinal);
        Assert.True(ada.Info.Get<bool>(27));
    }

    [Fact]
    public void Strangers_who_come_and_go_do_not_put_off_a_lonely_players_company()
    {
        using var server = new TestServer(options => options with { ComputerJoinsAfter = TimeSpan.FromSeconds(15) }, isJudged: true);
        var (ada, eve) = (server.Player('a'), server.Player('e'));
        Search(ada);
        for (var visit = 0; visit < 2; visit++)
        {
            server.Pass(7);
            eve.Do(line => line.JoinRandomRoom(new Table { { "C0", 100 } }, 2, "C0=100 AND C1=0"));
            Assert.Equal(2, ada.Line.CurrentRoom!.PlayerCount);
            eve.Do(line => line.LeaveRoom(becomeInactive: false));
            eve.JoinLobby();
        }

        Assert.Single(ada.Line.CurrentRoom!.Players);
        server.Pass(1.1);
        Assert.Equal(2, ada.Line.CurrentRoom.PlayerCount);
    }

    /// <summary>Whoever has put his last chips on a table and goes to the lobby isn't poor before he has lost them.</summary>
    [Fact]
    public void Chips_on_a_table_are_no_poverty()
    {
        using var server = new TestServer(isJudged: true);
        var (ada, bob) = (server.Player('a'), server.Player('b'));
        server.Game.Accounts.Change(ada.Id, account => account with { Chips = 150, FreeChestAt = server.Clock.GetUtcNow().AddDays(1) });
        Search(ada);
        bob.Do(line => line.JoinRandomRoom(new Table { { "C0", 100 } }, 2, "C0=100 AND C1=0"));
        Ready(ada);
        Ready(bob);
        Assert.False(OpensGift(ada));

        var again = server.Player('a');
        server.Pass(3);
        Assert.Equal(50, again.Info[1]);
        Assert.NotEqual(0, TableRecord.Read<PlayerInfo>(again.Info).TimeToFreeChest);
        Assert.False(OpensGift(again));

        // Her seat isn't kept for ever.
        server.Pass(70);
        Assert.Equal(0, TableRecord.Read<PlayerInfo>(again.Info).TimeToFreeChest);
        Assert.True(OpensGift(again));
        Assert.False(OpensGift(again));
    }

    private static bool OpensGift(TestClient client) => client.Ask(new OpenFreeChest())!.Get<bool>(0);

    private static object? Room(TestClient client, string property) => client.Line.CurrentRoom!.CustomProperties[property];

    private static void Search(TestClient client) => client.Do(line => line.CreateRoom(new RoomOptions
    {
        MaxPlayers = 2,
        Plugins = ["dobrix"],
        CustomProperties = new Table { { "C0", 100 }, { "C1", false }, { "logicName", "dobrix" } },
        LobbyProperties = ["C0", "C1"],
    }));

    private static void Ready(TestClient client) => client.Do(line => line.SetPlayerProperties(new Table { { "ready", true } }));
}
