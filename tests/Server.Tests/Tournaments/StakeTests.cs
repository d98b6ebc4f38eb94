using Protocol;
using Protocol.Lobby;
using Protocol.Messages;

namespace Server.Tests.Tournaments;

/// <summary>Somebody who would like to have a stake back more often than he has paid it.</summary>
public sealed class StakeTests
{
    private const int Start = 3000;
    private const int Bet = 500;

    [Theory]
    [InlineData("leaves, comes back, leaves")]
    [InlineData("drops out, comes back, leaves, comes back")]
    [InlineData("drops out, waits")]
    [InlineData("waits, leaves")]
    [InlineData("kill")]
    [InlineData("leaves, kill")]
    [InlineData("drops out, kill, comes back, leaves")]
    public void Of_a_match_that_outlasted_its_tournament_the_stake_comes_back_once(string then)
    {
        using var server = new TestServer(options => options with { TournamentLength = TimeSpan.FromHours(1) }, isJudged: true, hasEvents: false);
        var ada = server.Player();
        server.Game.Accounts.Change(ada.Id, one => one with { Level = 30, RewardedLevel = 30, DidTutorial = true });
        var id = ada.Id;
        ada.Ask(new WatchTournaments());
        var daily = TableRecord.Read<TournamentNews>(ada.Events.Last(one => one.Code == NetworkCodes.Master.TournamentsInfo).Content).Tournaments.Values
            .Select(TableRecord.Read<TournamentInfo>).First(one => one.Name == "tournament/daily");

        // Ten rounds without a move last a little longer than the tournament stays open after its end.
        server.Pass(daily.SecondsLeft - 5);
        Enters(server, ada, daily.Id);
        Assert.Equal(Start - Bet, server.Game.Accounts.Get(id).Chips);
        server.Pass(310);
        Assert.False(server.Game.Tournaments.IsOpen(daily.Id));
        var room = ada.Line.CurrentRoom!.Name;
        foreach (var step in then.Split(", "))
        {
            if (step == "kill")
                server.KillAndStart();
            else if (step == "waits")
                server.Pass(400);
            else if (step == "leaves")
                ada.Line.LeaveRoom(becomeInactive: false);
            else if (step == "drops out")
                ada.Line.Disconnect();
            else
                Returns();
            server.Pass(1);
        }

        server.Pass(1000);
        server.KillAndStart();
        Assert.Equal(Start, server.Game.Accounts.Get(id).Chips);

        // Nor is it open to anybody who comes later.
        ada = server.Player();
        Enters(server, ada, daily.Id);
        Assert.Equal(Start, server.Game.Accounts.Get(id).Chips);

        void Returns()
        {
            if (ada.Line.State == Protocol.Realtime.ClientState.Disconnected)
                ada = server.Player();
            ada.Line.RejoinRoom(room);
            server.Pass();
            ada.Line.JoinRoom(room);
        }
    }

    private static void Enters(TestServer server, TestClient client, string tournament)
    {
        client.Line.CreateRoom(new RoomOptions
        {
            MaxPlayers = 1,
            Plugins = ["dobrix"],
            CustomProperties = new Table { [NetworkCodes.RoomCreation.Bet] = Bet, [NetworkCodes.RoomCreation.Tournament] = tournament },
        });
        server.Pass(2);
    }
}
