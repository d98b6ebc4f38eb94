using Client.Tests.Core.Network;
using Components.Chest;
using Components.FreeRewardPopup;
using Components.GameServices;
using Components.Lobby;
using Components.Profile;
using Components.RateUs;
using Protocol;

namespace Client.Tests.Components.Lobby;

public sealed class HandleInfoCommandTests : IDisposable
{
    private readonly TestClient _client = new();
    private readonly Told _told = new();
    private readonly HandleInfoCommand _command;

    public HandleInfoCommandTests() =>
        _command = _client.Game.Run(() => _client.Game.Scenes.Get(SceneNames.Root)!.Container.Make<HandleInfoCommand>(_told));

    private IPlayerGlobalData Player => _client.Get<IPlayerGlobalData>();

    public void Dispose() => _client.Dispose();

    [Fact]
    public void Everything_told_is_taken_over_once()
    {
        Assert.True(Tell(Info()));

        Assert.Equal(("Anna", 3000, 4, 22), (Player.Username, Player.ChipsBalance, Player.Level, Player.GoldBalance));
        Assert.Equal((10, 90, 2, 50), (Player.ExpOnLevel, Player.ExpToNextLevel, Player.VIPLevel, Player.VIPPointsToNextLevel));
        Assert.Equal((3, 7), (_client.Get<IBadgesInfo>().CollectionBadge, _client.Get<IBadgesInfo>().FriendshipBadge));
        Assert.Equal((0, false), (Player.TimeToNextTournament, Player.ShowInterstitialAd));
        Assert.Equal("Cup/cup_01", _client.Get<LocalPlayerRemoteCupProvider>().AssetName);
        _client.Passes(2.1);
        Assert.Equal(58, Player.MembershipTimeLeft);

        Player.ChipsBalance = 1;
        Assert.False(_client.Game.Run(_command.Execute).IsSuccess);
        Assert.Equal(1, Player.ChipsBalance);
    }

    [Theory]
    [InlineData(1, 3000L)]
    [InlineData(3, new[] { 4, 10 })]
    [InlineData(8, null)]
    [InlineData(12, "cup")]
    [InlineData(15, null)]
    [InlineData(20, new[] { 3 })]
    [InlineData(27, 0)]
    [InlineData(31, "soon")]
    public void One_wrong_value_leaves_everything_as_it_was_and_is_reported(byte key, object? value)
    {
        var info = Info();
        info[key] = value;

        Tell(info);

        Assert.Equal((null, 0), (Player.Username, Player.ChipsBalance));
        Assert.Single(_client.TakeErrors());
    }

    [Fact]
    public void A_chest_is_locked_waits_or_is_ready_by_its_time()
    {
        Tell(Info());
        var info = Info();
        info[8] = new[] { Chest(0, -1), Chest(1, 0), Chest(2, 120), Chest(4, 0), Chest(-1, 0) };
        info[9] = 3600;
        Tell(info);

        var chests = _client.Get<LobbyChestsModel>();
        Assert.Equal([ChestSlotState.TapToUnlock, ChestSlotState.ReadyToOpen, ChestSlotState.Waiting, ChestSlotState.Empty], chests.ChestSlots.Select(slot => slot.State.Value));
        Assert.Equal(("golden", FreeChestState.Reseting), (chests.ChestSlots[0].Name.Value, chests.FreeChest.State.Value));
        _client.Passes(2.1);
        Assert.Equal((-1, 118, 3598), (chests.ChestSlots[0].TimeToUnlock, chests.ChestSlots[2].TimeToUnlock, chests.FreeChest.TimeToUnlock));
    }

    [Theory]
    [InlineData(0, "Collected, Collected, Ready, Unavailable")]
    [InlineData(60, "Unavailable, Unavailable, Unavailable, Unavailable")]
    public void Free_rewards_wait_for_their_turn_and_for_the_time(int secondsLeft, string states)
    {
        var rewards = _client.Get<FreeRewards>();
        for (var i = 0; i < 4; i++)
            rewards.Rewards.Add(new FreeReward());
        var info = Info();
        (info[10], info[11]) = (2, secondsLeft);

        Tell(info);

        Assert.Equal(states, string.Join(", ", rewards.Rewards.Select(reward => reward.RewardState.Value)));
    }

    [Fact]
    public void A_duel_that_the_client_has_counted_stays_counted_for_this_player_only()
    {
        Tell(Info());
        var total = _client.Get<IPlayerStatisticsData>().DuelStats;
        total[0].Value = "11";

        Tell(Info());
        Assert.Equal("11", total[0].Value);

        var other = Info();
        other[19] = 1002;
        Tell(other);
        Assert.Equal("10", total[0].Value);
        Assert.False(_client.Get<IPlayerStatisticsData>().IsRiskStatsActive);
    }

    [Fact]
    public void A_player_who_was_asked_for_his_opinion_is_not_asked_again_by_the_same_news()
    {
        var rateUs = _client.Get<RateUsModel>();
        Tell(Info());
        Assert.True(rateUs.NeedToShow);

        rateUs.NeedToShow = false;
        Tell(Info());
        Assert.False(rateUs.NeedToShow);

        var other = Info();
        other[19] = 1002;
        Tell(other);
        Assert.True(rateUs.NeedToShow);
    }

    private bool Tell(Table info)
    {
        _told.Content = info;
        return _client.Game.Run(_command.Execute).IsSuccess;
    }

    private static Table Chest(int slot, int seconds) => new() { { 0, slot }, { 1, 5 }, { 2, "Golden" }, { 3, seconds }, { 5, 10 } };

    private static Table Info() => new()
    {
        { 1, 3000 },
        { 2, 5 },
        { 3, new[] { 4, 10, 90 } },
        { 4, "Anna" },
        { 6, 0 },
        { 8, Array.Empty<Table>() },
        { 9, 0 },
        { 10, 0 },
        { 11, 0 },
        { 12, new Table { { "cup", "Cup/cup_01" } } },
        { 13, 60 },
        { 15, new Table { { "risk", new Table() }, { "duel", new Table { { "Total Games", "10" } } }, { "tournament", new Table() } } },
        { 16, true },
        { 19, 1001 },
        { 20, new[] { 3, 7 } },
        { 22, 22 },
        { 23, 25 },
        { 24, 60 },
        { 25, 0 },
        { 26, 60 },
        { 27, false },
        { 28, new[] { 2, 0, 50 } },
        { 29, false },
        { 30, 0 },
    };
}
