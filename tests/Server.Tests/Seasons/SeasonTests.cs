using Protocol;
using Protocol.Lobby;
using Protocol.Settings;
using Server.Accounts;
using static Protocol.NetworkCodes;

namespace Server.Tests.Seasons;

public sealed class SeasonTests : IDisposable
{
    private const string Golden = "net.morvanta.dobrix.goldenpass";
    private const string Elite = "net.morvanta.dobrix.elitepass";
    private const int Days = 86_400;

    private readonly TestServer _server = new();
    private readonly WebVisitor _web;
    private TestClient _client;

    public SeasonTests()
    {
        _web = new WebVisitor(_server);
        _client = _server.Player();
        _client.Ask(Master.BattlePassRewardsSetup);
        Change(player => player with { Level = 3 });
        _server.Pass(10);
    }

    private Account Player => _server.Game.Accounts.Get(_client.Id);

    private SeasonState State => TableRecord.Read<SeasonState>(_client.Events.Last(one => one.Code == Master.BattlePassInfo).Content);

    private SeasonPass Season => TableRecord.Read<SeasonNews>(_client.Events.Last(one => one.Code == Master.BattlePassRewardsSetup).Content).Season;

    public void Dispose() => _server.Dispose();

    [Theory]
    [InlineData(0, 1, 0, 60)]
    [InlineData(59, 1, 59, 60)]
    [InlineData(60, 2, 0, 65)]
    [InlineData(130, 3, 5, 70)]
    [InlineData(3769, 29, 199, 200)]
    [InlineData(3770, 30, 0, -1)]
    [InlineData(int.MaxValue, 30, int.MaxValue - 3770, -1)]
    public void Points_fill_levels(int points, int level, int progress, int needed)
    {
        Change(player => player with { Season = player.Season.With(points) });
        _server.Pass(1);
        Assert.Equal((level, progress, needed), (State.Level, State.LevelProgress, State.NextLevelRequirement));
        Assert.InRange(State.TimeLeft, (28 * Days) - 11, 28 * Days);
    }

    [Theory]
    [InlineData(101, "True", 3200)]
    [InlineData(103, "True", 3300)]
    [InlineData(106, "False", 3000)] // a later level
    [InlineData(201, "False", 3000)] // the golden track
    [InlineData(999, "False", 3000)]
    public void A_reward_is_given_once_to_whoever_has_reached_it(int id, string expected, int chips)
    {
        Reach(4);
        Assert.Equal(expected, Claim(id));
        Assert.Equal("False", Claim(id));
        _server.Pass(1);
        Assert.Equal(chips, Player.Chips);
        Assert.Equal(expected == "True" ? 1 : 0, _client.Count(Master.ShopRewards));

        // After a refusal the client, which has marked it already, learns how things are.
        Assert.Equal(expected == "True" ? [id] : [], Season.Rows.SelectMany(row => row.FreeRewards.Concat(row.GoldRewards)).Where(reward => reward.Claimed).Select(reward => reward.Id));
    }

    [Fact]
    public void A_pass_opens_the_golden_track_and_one_bought_again_is_paid_out()
    {
        Assert.Equal("Offers/goldenpass", Assert.Single(Offers()).BannerUrl);
        Assert.Equal("False", Claim(201));
        foreach (var (product, pass, gold) in new[] { (Golden, PremiumPassTypes.Premium, 20), (Golden, PremiumPassTypes.Premium, 520), (Elite, PremiumPassTypes.ExtendedPremium, 520), (Golden, PremiumPassTypes.ExtendedPremium, 1020), (Elite, PremiumPassTypes.ExtendedPremium, 1820) })
        {
            var told = _client.Count(Master.BattlePassInfo);
            Assert.Equal("OK", _web.Buy(product, $"t{told}"));
            Assert.Equal((true, pass, gold), (State.HasGoldenPass, State.Pass, Player.Gold));
            Assert.Equal(told + 1, _client.Count(Master.BattlePassInfo));
        }

        Assert.Empty(Offers());
        Assert.Equal(("True", 4000), (Claim(201), Player.Chips));

        // The elite pass doubles by itself, but only chips and power dice of the free track.
        Assert.Equal(("True", 4400), (Claim(101), Player.Chips));
        Reach(5);
        Assert.Equal(("True", 1825), (Claim(105), Player.Gold));
    }

    [Fact]
    public void An_advert_doubles_what_can_be_doubled_and_collects_it()
    {
        Reach(5);
        Assert.Equal(200, _web.Watch("_bp_reward_x2_101"));
        Assert.Equal((3400, 1, 1), (Player.Chips, _client.Count(Master.ShopRewards), Player.Season.Claimed.Count));
        Assert.Equal("False", Claim(101));
        foreach (var other in new[] { "101", "105", "107", "201", "-1", "" })
            Assert.Null(_web.Begin($"_bp_reward_x2_{other}"));
    }

    [Fact]
    public void An_advert_brings_points_every_eight_hours()
    {
        Assert.True(State.HasAdvert);
        Assert.Equal(200, _web.Watch("_bp_rank_up"));
        Assert.Equal((20, false), (State.LevelProgress, State.HasAdvert));
        Assert.Null(_web.Begin("_bp_rank_up"));
        _server.Pass(8 * 3600);
        Assert.True(State.HasAdvert);
        Reach(30);
        Assert.Null(_web.Begin("_bp_rank_up"));
    }

    [Fact]
    public void What_was_won_can_be_said_in_a_match()
    {
        _web.Buy(Golden, "t");
        Reach(10);
        Claim(205);
        Claim(210);
        var choice = TableRecord.Read<ChatChoice>(_client.Events.Last(one => one.Code == Master.ChatSetup).Content);
        Assert.Equal([new ChatItem(ChatItemKind.Emoji, "emoji/season_01_a"), new ChatItem(ChatItemKind.Phrase, "chat/season_01")], choice.Items.TakeLast(2));
    }

    [Fact]
    public void Whoever_has_collected_all_gets_the_next_season_by_itself()
    {
        Claim(101);
        Change(player => player with { Season = player.Season with { Points = 59, Pass = PremiumPassTypes.None } });
        _server.Pass(28 * Days);
        Assert.Equal(("season_02", 1, 0, 0), (Season.MainScreenElementAddress, State.Level, State.LevelProgress, Player.Season.Claimed.Count));
        Assert.InRange(State.TimeLeft, (28 * Days) - 20, 28 * Days);
        Assert.Equal("Dice/dice_09", Season.Rows[^1].GoldRewards[0].Name);
        Assert.Equal("Offers/goldenpass_02", Assert.Single(Offers()).BannerUrl);

        // With the game closed, and one season missed altogether.
        Claim(101);
        _client.Line.Disconnect();
        _server.Pass(60 * Days);
        _client = _server.Player();
        _client.Ask(Master.BattlePassRewardsSetup);
        Assert.Equal(("season_02", 3, 0), (Season.MainScreenElementAddress, Player.Season.Season, Player.Season.Claimed.Count));
    }

    [Fact]
    public void An_ended_season_stays_until_its_rewards_are_collected_or_left()
    {
        _web.Buy(Golden, "t");
        Reach(2);
        _client.Ask(Master.SkipBattlePass);
        Assert.Equal(0, Player.Season.Season);

        _server.Pass(28 * Days);
        Assert.Equal(("season_01", 0, 2, false), (Season.MainScreenElementAddress, State.TimeLeft, State.Level, State.HasAdvert));
        Change(player => player with { Season = player.Season.With(70) });
        _server.KillAndStart();
        _client = _server.Player();
        _client.Ask(Master.BattlePassRewardsSetup);
        Assert.Equal(("season_01", 0, 2), (Season.MainScreenElementAddress, State.TimeLeft, State.Level));
        Assert.Equal("True", Claim(202));
        _server.Pass(10);

        var earlier = _client.Count(Master.BattlePassRewardsSetup);
        _client.Ask(Master.SkipBattlePass);
        _client.Ask(Master.SkipBattlePass);
        Assert.Equal(("season_02", 2, 10, PremiumPassTypes.None), (Season.MainScreenElementAddress, State.Level, State.LevelProgress, State.Pass));
        Assert.Equal((earlier + 1, 0), (_client.Count(Master.BattlePassRewardsSetup), Player.Season.Claimed.Count));
    }

    /// <summary>He didn't go back from the season's screen, which would have led him on.</summary>
    [Fact]
    public void Whoever_took_his_last_reward_and_closed_the_game_finds_the_next_season()
    {
        _server.Pass(28 * Days);
        Claim(101);
        _server.Pass(1);
        Assert.Equal(0, Player.Season.Season);
        _client.Line.Disconnect();
        _client = _server.Player();
        _client.Ask(Master.BattlePassRewardsSetup);
        Assert.Equal(("season_02", 1), (Season.MainScreenElementAddress, Player.Season.Season));
    }

    [Fact]
    public void A_clock_that_was_a_year_ahead_keeps_nobody_from_the_next_season()
    {
        Change(player => player with { Season = player.Season with { Season = 13, Running = 13 } });
        Claim(101);

        // The clock of now may as well be the wrong one.
        Assert.Equal(13, Player.Season.Season);
        _server.Pass(28 * Days);
        Assert.Equal((1, "season_02"), (Player.Season.Season, Season.MainScreenElementAddress));
    }

    [Fact]
    public void A_client_that_had_lost_its_connection_is_told_anew()
    {
        _client.Line.Disconnect();
        _server.Pass(1);
        _client = _server.Player();
        _server.Pass(3);
        Assert.Equal((1, 1), (_client.Count(Master.BattlePassRewardsSetup), _client.Count(Master.BattlePassInfo)));
    }

    private void Change(Func<Account, Account> change) => _server.Game.Accounts.Change(_client.Id, change);

    private void Reach(int level)
    {
        var points = Enumerable.Range(1, level - 1).Sum(one => 60 + (5 * (one - 1)));
        Change(player => player with { Season = player.Season with { Points = points } });
        _server.Pass(1);
    }

    private string Claim(int id) => $"{TableRecord.Read<SeasonRewardClaimed>(_client.Ask(Master.ClaimBattlePassReward, TableRecord.ToTable(new ClaimSeasonReward(id)))!).IsGranted}";

    private IReadOnlyList<StoreOffer> Offers()
    {
        _client.Ask(Master.StoreSetup);
        return [.. TableRecord.Read<StoreNews>(_client.Events.Last(one => one.Code == Master.StoreSetup).Content).Offers.Where(offer => offer.ProductId == Golden)];
    }
}
