using Microsoft.Data.Sqlite;

namespace Server.Tests.Accounts;

public sealed class StoredAccountsTests
{
    /// <summary>As the server wrote it before collection, season and events had records of their own.</summary>
    private const string Former = """
        {"Id":1001,"Type":0,"Name":"Player 1001","Avatar":"https://pictures.example/ada.png","SocialAvatar":"https://pictures.example/ada.png","Created":"2026-01-01T12:00:00+00:00",
        "Chips":3000,"PowerDice":5,"Gold":31,"Level":1,"Experience":0,"RewardedLevel":1,"VipLevel":1,"VipPoints":0,"LeagueSeason":0,"Stars":9,
        "UnrewardedStars":12,"LastGameIsLost":false,"OpponentMark":0,"SeasonPoints":70,"Chests":[{"Slot":0,"Id":1,"Kind":"wooden","UnlockSeconds":5}],
        "ChestsEver":1,"FreeRewardStep":0,"Dice":104,"Cup":203,"HasRated":true,"Duels":{"Games":5,"Wins":3,"Streak":0,"BestStreak":0,"BestScore":0,"BestTurn":0,"BiggestPrize":0},
        "Risks":{"Games":0,"Wins":0,"Streak":0,"BestStreak":0,"BestScore":0,"BestTurn":0,"BiggestPrize":0},
        "Tournaments":{"Games":0,"Wins":0,"Streak":0,"BestStreak":0,"BestScore":0,"BestTurn":0,"BiggestPrize":0}}
        """;

    [Fact]
    public void An_account_of_an_earlier_server_opens_with_all_it_holds()
    {
        using var earlier = new TestServer();
        var id = earlier.Player().Id;
        earlier.Game.Dispose();
        Store(earlier.Data, id, Former);

        // Written anew, it holds the same.
        for (var i = 0; i < 2; i++)
        {
            using var server = new TestServer(options => options with { DataFolder = earlier.Data });
            var account = server.Game.Accounts.Get(id);
            Assert.Equal((104, 203, 70), (account.Collection.Dice, account.Collection.Cup, account.Season.Points));
            Assert.Equal((31, 9, 3, "wooden"), (account.Gold, account.Stars, account.Duels.Wins, account.Chests[0].Kind));
            Assert.Equal((0, 12), (account.Rating, account.EndedSeasons.Single()));
            Assert.Equal((i, 0, 0), (account.Collection.Parts.GetValueOrDefault(105), account.Season.Claimed.Count, account.Events.WelcomeChallenge.Played));
            Assert.Empty(account.ChatItems.Concat(account.GivenChests));
            // Players could once show others a picture from anywhere.
            Assert.Empty(account.Avatar);
            server.Game.Accounts.Change(id, one => one with { Collection = one.Collection with { Parts = new Dictionary<int, int> { [105] = i + 1 } } });
        }
    }

    [Fact]
    public void Boards_are_as_the_accounts_have_them_also_those_of_an_earlier_server()
    {
        using var server = new TestServer();
        int[] players = [.. "abcd".Select(device => server.Player(device).Id)];
        foreach (var (index, id) in players.Index())
            server.Game.Accounts.Change(id, one => one.WithPoints("old", index).WithPoints("new", 10 - index));
        server.KillAndStart(() => DamagedAccountsTests.Change(Path.Combine(server.Data, "accounts.db"), "DROP TABLE boards; DROP TRIGGER board_change; DROP TRIGGER board_end"));

        var accounts = server.Game.Accounts;
        Assert.Equal(players.Reverse(), accounts.OnBoard("old", 10).Select(one => one.Id));
        accounts.Change(players[0], one => one.WithPoints("old", 50));
        accounts.Change(players[1], one => one.WithPoints("old", null));
        accounts.Change(players[2], one => one with { Chips = 1 });
        accounts.Delete(players[3]);
        Assert.Equal([players[0], players[2]], accounts.OnBoard("old", 10).Select(one => one.Id));
        Assert.Equal([players[0], players[1]], accounts.OnBoard("new", 2).Select(one => one.Id));
    }

    private static void Store(string folder, int id, string state)
    {
        using var connection = new SqliteConnection($"Data Source={Path.Combine(folder, "accounts.db")};Pooling=False");
        connection.Open();
        using var command = connection.CreateCommand();
        command.CommandText = "UPDATE accounts SET state = $state WHERE id = $id";
        command.Parameters.AddWithValue("$state", state);
        command.Parameters.AddWithValue("$id", id);
        Assert.Equal(1, command.ExecuteNonQuery());
    }
}
