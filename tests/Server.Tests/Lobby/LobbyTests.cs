using System.Text.Json;
using Protocol;
using Protocol.Lobby;
using Server.Accounts;
using static Protocol.NetworkCodes;

namespace Server.Tests.Lobby;

public sealed class LobbyTests
{
    [Fact]
    public void A_new_player_finds_everything_that_his_client_reads()
    {
        using var server = new TestServer();
        var info = server.Player().Info;

        // The client throws the whole event away when one of these has another type.
        foreach (byte key in new byte[] { 1, 2, 6, 9, 10, 11, 13, 19, 22, 23, 24, 25, 26, 30 })
            Assert.IsType<int>(info[key]);
        foreach (byte key in new byte[] { 16, 27, 29 })
            Assert.IsType<bool>(info[key]);

        Assert.Equal((3000, 5, 20), (info.Get<int>(1), info.Get<int>(2), info.Get<int>(22)));
        Assert.Equal([1, 0, 150], info.Get<int[]>(3));
        Assert.Equal([1, 0, 150], info.Get<int[]>(28));
        Assert.Equal([0, 0], info.Get<int[]>(20));
        Assert.Equal("{\"cup\": \"CupSkin/cup_01\", \"dice\": \"DiceSkin/dice_01\"}", info[12]!.ToString());
        Assert.Equal("{\"risk\": {}, \"duel\": {\"Total Games\": \"0\"}, \"tournament\": {}}", info[15]!.ToString());
        Assert.Equal("{0: 0, 1: 0}", info[18]!.ToString());
        Assert.Equal("{0: 0, 1: 1, 2: \"wooden\", 3: -1, 5: 1, 6: 5}", Assert.Single(info.Get<Table[]>(8)).ToString());
        Assert.Equal(30 * 24 * 3600, info[26]);
        Assert.False(info.Get<bool>(17));
    }

    [Fact]
    public void The_way_into_the_lobby_is_answered_and_told_once()
    {
        using var server = new TestServer();
        var client = server.Player();

        var features = client.Ask(Master.LockersSettings)!.Get<string>(0);
        foreach (var code in new[] { Master.RiskAndDuelSetup, Master.BannersSetup, Master.StoreSetup, Master.ChatSetup, Master.BattlePassRewardsSetup })
        {
            Assert.Equal("{}", client.Ask(code)!.ToString());
            Assert.Equal(1, client.Count(code));
        }

        Assert.Contains("{\"featureType\":\"RiskGame\",\"unlockLevel\":1}", features, StringComparison.Ordinal);
        var bundle = Last(client, Master.RiskAndDuelSetup);
        Assert.Equal(100, Json(bundle, 0).GetProperty("Tables")[0].GetProperty("Bet").GetInt32());
        Assert.Equal(0.95f, Json(bundle, 1).GetProperty("Rate").GetSingle());
        Assert.Equal("wooden", Json(bundle, 1).GetProperty("Tables")[1].GetProperty("Chests")[0].GetProperty("Chest").GetString());
        Assert.Equal(80, Json(bundle, 2).GetProperty("Settings").GetProperty("wooden").GetProperty("MinChipsReward").GetInt32());
        Assert.Equal("http://here/assets", bundle[3]);
        Assert.Equal(5, Json(bundle, 4).GetProperty("Rewards").GetArrayLength());
        Assert.Equal("{\"RewardType\":0,\"Name\":\"Chips\",\"Value\":1000}", bundle[5]);
        Assert.StartsWith("{\"Name\":\"pebble\",\"Id\":0,\"TotalStars\":10,\"Rewards\":[{\"RewardType\":0,", bundle.Get<string[]>(6)[0], StringComparison.Ordinal);
        Assert.StartsWith("{\"VIPLvl\":1,\"Perks\":[{\"stringKey\":", bundle.Get<string[]>(7)[0], StringComparison.Ordinal);
        Assert.Equal("chat/hello", Last(client, Master.ChatSetup).Get<Table[]>(0)[12][5]);
        Assert.Equal("season_01", Json(Last(client, Master.BattlePassRewardsSetup), 0).GetProperty("MainScreenElementAddress").GetString());

        var store = Last(client, Master.StoreSetup);
        Assert.Equal(0.99m, Json(store, 0).GetProperty("Products")[0].GetProperty("Prices").GetProperty("USD").GetDecimal());
        Assert.False(Json(store, 0).GetProperty("Products")[0].TryGetProperty("AdProgress", out _));
        Assert.Contains("quick_duel", Assert.Single(store.Get<string[]>(1)), StringComparison.Ordinal);

        server.Pass(4);
        Assert.Equal(1, client.Count(Master.Info));
    }

    [Fact]
    public void News_of_a_player_come_soon_but_not_twice_within_a_second()
    {
        using var server = new TestServer();
        var client = server.Player();
        void Earn() => server.Game.Accounts.Change(client.Id, one => one with { Gold = one.Gold + 1 });

        // The login screen, which alone asks for this, is still up: it would start anew.
        client.Ask(Master.LockersSettings);
        Earn();
        server.Pass(4);
        Assert.Equal(1, client.Count(Master.Info));
        server.Pass(2);
        Assert.Equal((2, 21), (client.Count(Master.Info), client.Info.Get<int>(22)));

        server.Pass(1);
        Earn();
        server.Pass();
        Assert.Equal(22, client.Info[22]);
        Earn();
        Earn();
        server.Pass(0.9);
        Assert.Equal(22, client.Info[22]);
        server.Pass(0.1);
        Assert.Equal((4, 24), (client.Count(Master.Info), client.Info.Get<int>(22)));

        client.Ask(Master.Info);
        server.Pass(1);
        Assert.Equal(5, client.Count(Master.Info));
    }

    [Fact]
    public void A_countdown_that_ends_is_told()
    {
        using var server = new TestServer(options => options with { LeagueSeason = TimeSpan.FromHours(1) });
        var client = server.Player();
        var account = server.Game.Accounts.Get(client.Id);
        server.Game.Accounts.Change(client.Id, one => one with
        {
            Chests = [account.Chests[0] with { UnlockSeconds = 600, ReadyAt = server.Clock.GetUtcNow() + TimeSpan.FromSeconds(600) }],
        });

        server.Pass(590);
        Assert.Equal(598, client.Info.Get<Table[]>(8)[0][3]);
        server.Pass(10);
        Assert.Equal(0, client.Info.Get<Table[]>(8)[0][3]);

        // A season later the stars are gone.
        server.Game.Accounts.Change(client.Id, one => one with { Stars = 12 });
        server.Pass(2);
        Assert.Equal(12, client.Info[25]);
        server.Pass(3600);
        Assert.Equal(0, client.Info[25]);
        Assert.Equal([12], server.Game.Accounts.Get(client.Id).EndedSeasons);
    }

    [Fact]
    public void An_avatar_is_chosen_from_the_list()
    {
        using var server = new TestServer();
        var client = server.Player();

        client.Ask(Master.AvatarsSettings);
        var list = Last(client, Master.AvatarsSettings).Get<Table[]>(0);
        Assert.Equal(8, list.Length);
        var selected = Assert.Single(list, avatar => avatar.Get<bool>(2));
        Assert.Equal(client.Info[5], selected[1]);

        var wanted = list.First(avatar => !avatar.Get<bool>(2));
        Assert.Equal($"{{0: True, 1: {wanted[0]}}}", client.Ask(Master.SetNewAvatar, new Table { { 0, wanted[0] } })!.ToString());
        server.Pass(6);
        Assert.Equal(wanted[1], client.Info[5]);
        Assert.StartsWith("http://here/assets/avatars/", client.Info.Get<string>(5), StringComparison.Ordinal);

        Assert.Equal($"{{0: False, 1: {wanted[0]}}}", client.Ask(Master.SetNewAvatar, new Table { { 0, 99 } })!.ToString());
    }

    [Fact]
    public void The_ranking_shows_the_best_ten_and_the_one_who_asks()
    {
        using var server = new TestServer();
        var players = Enumerable.Range(0, 12).Select(number => server.Player("0123456789abcdef"[number])).ToList();
        for (var number = 0; number < 12; number++)
            server.Game.Accounts.Change(players[number].Id, one => one with { Stars = 20 - number });

        string Rows(TestClient client) => string.Join(' ', client.Ask(Master.TopRankPlayersInfo)!.Get<Table[]>(0)
            .Select(row => $"{row[3]}:{row[2]}{(row.Get<bool>(4) ? "!" : "")}"));

        Assert.Equal("1:20 2:19 3:18! 4:17 5:16 6:15 7:14 8:13 9:12 10:11", Rows(players[2]));
        Assert.Equal("1:20 2:19 3:18 4:17 5:16 6:15 7:14 8:13 9:12 10:11 12:9!", Rows(players[11]));
    }

    [Fact]
    public void Whoever_plays_alone_has_nine_others_to_catch_up_with()
    {
        using var server = new TestServer();
        var client = server.Player();
        IReadOnlyList<TopPlayer> Best() => TableRecord.Read<TopPlayers>(client.Ask(Master.TopRankPlayersInfo)!).Players;

        // Three wins on the first day lead to the top, and without others' news nobody loses what he has.
        server.Game.Accounts.Change(client.Id, one => one with { Stars = 3 });
        var before = Best();
        Assert.True(before[0].IsSelf);
        Assert.Equal(Enumerable.Range(1, 10), before.Select(row => row.Place));
        Assert.All(before, row => Assert.InRange(row.Stars, 1, 3));

        server.Pass(15 * 86_400);
        var half = Best();
        Assert.True(half[^1].IsSelf);
        Assert.Equal(before.Where(row => !row.IsSelf).Select(row => row.Name), half.Where(row => !row.IsSelf).Select(row => row.Name));
        Assert.Equal(half.OrderByDescending(row => row.Stars), half);
        server.Pass(14.9 * 86_400);
        Assert.Equal((84, 52), (Best()[0].Stars, Best()[^2].Stars));

        server.Pass(86_400);
        Assert.NotEqual(half[0].Name, Best()[0].Name);
    }

    [Fact]
    public void What_is_not_offered_is_refused_with_one_line()
    {
        using var server = new TestServer();
        var client = server.Player();

        Assert.Null(client.Ask(250));
        Assert.Null(client.Ask(-7));
        Assert.Null(client.Ask(Master.SetNewAvatar, new Table { { 0, "one" } }));

        Assert.Equal(3, server.Log.Warnings.Count());
        Assert.Contains("Request 250", server.Log.Warnings.First(), StringComparison.Ordinal);
        Assert.Equal(3, client.Responses.Count);

        // One that is left without an answer on purpose, once.
        server.Game.Faults.UnansweredRequest = Master.LockersSettings;
        Assert.Null(client.Ask(Master.LockersSettings));
        Assert.NotNull(client.Ask(Master.LockersSettings));
    }

    [Fact]
    public void A_chest_that_gets_ready_while_its_owner_is_told_of_it_does_not_stay_at_one_second()
    {
        using var server = new TestServer();
        var client = server.Player();
        server.Pass(10);
        server.Clock.Haste = TimeSpan.FromMilliseconds(3);
        server.Game.Accounts.Change(client.Id, one => one with { Chests = [new Chest(0, 7, "silver", 20, server.Clock.GetUtcNow().AddSeconds(20))] });
        server.Pass(19);
        server.Clock.Look = TimeSpan.FromMilliseconds(0.6);
        server.Pass(30);

        Assert.Equal(0, client.Info.Get<Table[]>(8)[0][3]);
    }

    private static Table Last(TestClient client, int code) => client.Events.Last(one => one.Code == code).Content;

    private static JsonElement Json(Table table, byte key) => JsonDocument.Parse(table.Get<string>(key)).RootElement;
}
