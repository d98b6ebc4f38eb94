using Components.BattlePass;
using Protocol.Lobby;
using Protocol.Messages;
using Protocol.Settings;

namespace Client.Tests.Components.BattlePass;

/// <summary>What the season's screens do when a server or its pictures can't be had.</summary>
public sealed class BattlePassScreenTests : IDisposable
{
    private const string Screen = SceneNames.BattlePassMainScreen;

    private readonly WholeClient _client = new(new DeadWeb());

    public BattlePassScreenTests()
    {
        _client.Run(() => _client.Get<IPlayerGlobalData>().Level = 3);
        _client.Run(() => _client.Get<BattlePassAutoshowData>().SetCurrentUtcAsLastShownDate("season_01"));
        _client.Hears(ServerEvent.Of(News.Settings));
        _client.Hears(ServerEvent.Of(new SeasonNews(Season("season_01"))));
        _client.Hears(ServerEvent.Of(new SeasonState(TimeLeft: 1000, Level: 2, LevelProgress: 5, NextLevelRequirement: 65)));
        _client.Run(() => _client.Director.Deactivate(SceneNames.LoginScreen, true));
        _client.Run(() => _client.Director.LoadAndActivate(SceneNames.Lobby_Main));
        _client.Passes(4);
    }

    private global::Components.BattlePass.BattlePass Model => _client.Get<global::Components.BattlePass.BattlePass>();

    public void Dispose() => _client.Dispose();

    [Fact]
    public void Without_its_pictures_the_season_is_open_all_the_same()
    {
        Assert.False(_client.Get<BattlePassResourceProvider>().IsReady.Value);
        _client.Taps(SceneNames.Lobby_Main, "Season");
        _client.Passes(4);
        Assert.True(_client.Sees(Screen));
        _client.Taps(Screen, "Buy");
        _client.Passes(1);
        Assert.Equal("$4.99", _client.Find(SceneNames.BP_SeasonOffer_Popup, "Golden/Room/Buy").Need<PushButton>().Label.Text);
    }

    [Fact]
    public void Without_a_connection_nothing_is_taken()
    {
        _client.Taps(SceneNames.Lobby_Main, "Season");
        _client.Passes(4);
        Assert.Equal(2, Model.ClaimableRewardsCount.Value);
        _client.Taps(Screen, "Reward1");
        _client.Passes(0.5);
        _client.Taps(SceneNames.BP_SeasonRewardClaim_Popup, "Claim");
        _client.Passes(6);
        Assert.False(_client.Sees(SceneNames.BP_SeasonRewardClaim_Popup));
        Assert.True(_client.Sees(Screen));
        Assert.Equal((2, false), (Model.ClaimableRewardsCount.Value, Model.IsRewardClaimInProgress));
    }

    [Fact]
    public void News_of_the_season_count_what_waits()
    {
        foreach (var (level, hasPass, expected) in new[] { (0, true, 0), (1, false, 1), (1, true, 2), (9, true, 6) })
        {
            _client.Hears(ServerEvent.Of(new SeasonState(hasPass, 1000, level)));
            Assert.Equal(expected, Model.ClaimableRewardsCount.Value);
        }

        var season = Season("season_02");
        _client.Hears(ServerEvent.Of(new SeasonNews(season with { Rows = [season.Rows[0]] })));
        Assert.Equal((2, -1, "season_02"), (Model.ClaimableRewardsCount.Value, Model.LastLevelSeenByPlayer, Model.LoadableBundleAddress.Value));
        Assert.Null(Model.FindRewardLine(null));
    }

    private static SeasonPass Season(string name) => new(
        [.. Enumerable.Range(1, 3).Select(level => new SeasonRow(level, [Reward(level)], [Reward(100 + level)], 20))],
        name, "golden", new Dictionary<string, decimal> { ["USD"] = 4.99m }, "elite", new Dictionary<string, decimal> { ["USD"] = 7.99m });

    private static SeasonReward Reward(int id) => new(id, Protocol.RewardType.Gold, "Gold", id, false, false);

    /// <summary>Nothing can be fetched.</summary>
    private sealed class DeadWeb : HttpMessageHandler
    {
        protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellationToken) =>
            Task.FromException<HttpResponseMessage>(new HttpRequestException("There is no such server."));
    }
}
