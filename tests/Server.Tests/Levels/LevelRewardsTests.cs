using Protocol;
using Protocol.Lobby;
using Server.Accounts;
using Master = Protocol.NetworkCodes.Master;

namespace Server.Tests.Levels;

public sealed class LevelRewardsTests
{
    [Fact]
    public void New_levels_are_told_until_their_rewards_are_taken_and_these_come_once()
    {
        using var server = new TestServer();
        var client = server.Player();
        server.Game.Accounts.Change(client.Id, player => player with { Level = 5 });
        server.Pass(10);

        // Chips for levels 2 to 5, and more gold for the fifth.
        var news = TableRecord.Read<LevelReached>(client.Events.Single(one => one.Code == Master.LevelUp).Content);
        Assert.Equal((5, "Chips 1400, PowerDice 8, Gold 35"), (news.Level, string.Join(", ", news.Rewards.Select(reward => $"{reward.Type} {reward.Value}"))));

        server.KillAndStart();
        client = server.Player();
        server.Pass(10);
        Assert.Equal(1, client.Count(Master.LevelUp));
        Assert.Equal(true, client.Ask(Master.ClaimLevelUpRewards)![0]);
        Assert.Equal(false, client.Ask(Master.ClaimLevelUpRewards)![0]);

        var player = server.Game.Accounts.Get(client.Id);
        Assert.Equal((3000 + 1400, 5 + 8, 20 + 35), (player.Chips, player.PowerDice, player.Gold));
        server.Pass(10);
        Assert.Equal((1, 0), (client.Count(Master.LevelUp), client.Count(Master.ShopRewards)));
    }
}

public sealed class LeagueRewardsTests
{
    private static readonly TimeSpan _season = TimeSpan.FromHours(1);

    [Fact]
    public void Each_season_played_brings_its_reward_once_the_oldest_first()
    {
        using var server = new TestServer(options => options with { LeagueSeason = _season });
        var client = server.Player();
        Stars(server, client, 4);
        server.Pass(_season.TotalSeconds);
        Assert.Equal([4], Told(client));

        // Nobody claims it; another season passes with stars, and one without.
        Stars(server, client, 25);
        server.Pass(2 * _season.TotalSeconds);
        Assert.Equal([4], Told(client).Distinct());

        Assert.Equal(true, Claim(client));
        server.Pass(2);
        Assert.Equal(3000 + 500, server.Game.Accounts.Get(client.Id).Chips);
        Assert.Equal(25, Told(client)[^1]);

        Assert.Equal(true, Claim(client));
        Assert.Equal(false, Claim(client));
        server.Pass(2);
        var player = server.Game.Accounts.Get(client.Id);
        Assert.Equal((3000 + 500 + 2000, 5 + 5), (player.Chips, player.PowerDice));
        // What is on the cards is seen in a popup of its own.
        Assert.Equal(5, player.Collection.Parts.Values.Sum());
        Assert.Equal(1, client.Count(Master.ShopRewards));

        // He stays in the lobby until the next one.
        Stars(server, client, 30);
        server.Pass(_season.TotalSeconds);
        Assert.Equal(30, Told(client)[^1]);
    }

    [Fact]
    public void A_claim_that_is_sent_twice_leaves_the_next_season_for_the_player_to_see()
    {
        using var server = new TestServer();
        var client = server.Player();
        server.Game.Accounts.Change(client.Id, player => player with { EndedSeasons = [4, 25] });
        server.Pass(10);

        client.Line.OpCustomCommand(Request());
        client.Line.OpCustomCommand(Request());
        server.Pass(2);
        Assert.Equal([25], server.Game.Accounts.Get(client.Id).EndedSeasons);
        Assert.Equal([4, 25], Told(client));

        static Table Request() => new()
        {
            { ParameterCodes.RequestCode, (short)Master.ClaimMailReward }, { ParameterCodes.Content, TableRecord.ToTable(new ClaimMail(MailType.LeagueSeason)) },
        };
    }

    private static object? Claim(TestClient client) => client.Ask(Master.ClaimMailReward, TableRecord.ToTable(new ClaimMail(MailType.LeagueSeason)))![0];

    private static void Stars(TestServer server, TestClient client, int stars) => server.Game.Accounts.Change(client.Id, player => player with { Stars = stars });

    private static List<int> Told(TestClient client) =>
        [.. client.Events.Where(one => one.Code == Master.LeagueReward).Select(one => TableRecord.Read<LeagueSeasonOver>(one.Content).LadderProgress)];
}

public sealed class VipTrialTests
{
    [Fact]
    public void The_free_day_is_offered_once_the_club_is_open_and_given_once()
    {
        using var server = new TestServer();
        var client = server.Player();
        client.Ask(Master.FreeVip);
        Assert.Null(server.Game.Accounts.Get(client.Id).MemberUntil);

        server.Game.Accounts.Change(client.Id, player => player with { Level = 4, RewardedLevel = 4 });
        Assert.Contains("vip_trial", Offers(server, client));
        for (var i = 0; i < 2; i++)
            client.Ask(Master.FreeVip);
        var player = server.Game.Accounts.Get(client.Id);
        Assert.Equal(TimeSpan.FromDays(1), player.MemberUntil - server.Clock.GetUtcNow());
        // With the club come the gifts of the levels reached in it.
        Assert.Equal(3000 + 1000, player.Chips);

        server.Pass(2 * 86400);
        Assert.DoesNotContain("vip_trial", Offers(server, client));
    }

    private static IEnumerable<string> Offers(TestServer server, TestClient client)
    {
        client.Ask(Master.StoreSetup);
        server.Pass(0.1);
        return TableRecord.Read<StoreNews>(client.Events.Last(one => one.Code == Master.StoreSetup).Content).Offers.Select(offer => offer.ProductId);
    }
}

public sealed class VipGiftTests
{
    /// <summary>Everybody gathers VIP points with it; the rest is for members. A level may have been taken out of the settings since.</summary>
    [Theory]
    [InlineData(3, true, 6, 22, 8)]
    [InlineData(3, false, 5, 20, 8)]
    [InlineData(9, true, 6, 23, 0)]
    public void The_gift_chest_holds_more_for_members(int level, bool isMember, int powerDice, int gold, int points)
    {
        using var server = new TestServer();
        var client = server.Player();
        server.Game.Accounts.Change(client.Id, player => player with { VipLevel = level, RewardedVipLevel = level, MemberUntil = isMember ? server.Clock.GetUtcNow().AddDays(1) : null });
        client.Ask(Master.OpenFreeChest);
        var player = server.Game.Accounts.Get(client.Id);
        Assert.Equal((powerDice, gold, points), (player.PowerDice, player.Gold, player.VipPoints));
    }

    /// <summary>Whoever throws his chips away gets new ones at once, but it doesn't pay.</summary>
    [Fact]
    public void To_stay_poor_brings_no_gold()
    {
        using var server = new TestServer();
        var client = server.Player();
        server.Game.Accounts.Change(client.Id, player => player with { MemberUntil = server.Clock.GetUtcNow().AddDays(1) });
        for (var opened = 0; opened < 5; opened++)
        {
            server.Game.Accounts.Change(client.Id, player => player with { Chips = 0 });
            client.Ask(Master.OpenFreeChest);
            Assert.NotEqual(0, server.Game.Accounts.Get(client.Id).Chips);
        }

        // One when it was due, and one out of turn.
        Assert.Equal((22, 7, 10), (server.Game.Accounts.Get(client.Id).Gold, server.Game.Accounts.Get(client.Id).PowerDice, server.Game.Accounts.Get(client.Id).VipPoints));
    }
}
