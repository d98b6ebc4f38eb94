using Client.Tests.Core.Network;
using Components.Chest;
using Components.FreeRewardPopup;
using Components.GameServices;
using Components.Lobby;
using Components.Profile;
using Components.RateUs;
using Protocol;
using Protocol.Lobby;

namespace Client.Tests.Components.Lobby;

public sealed class HandleInfoCommandTests : IDisposable
{
    private readonly TestClient _client = new();
    private readonly Told _told = new();
    private readonly HandleInfoCommand _command;

    public HandleInfoCommandTests() => _command = _client.Game.Run(() =>
    {
        var command = _client.Game.Scenes.Get(SceneNames.Root)!.Container.Make<HandleInfoCommand>();
        command.SetResponses(_told);
        return command;
    });

    private IPlayerGlobalData Player => _client.Get<IPlayerGlobalData>();

    public void Dispose() => _client.Dispose();

    [Fact]
    public void Everything_told_is_taken_over_once()
    {
        Assert.True(Tell(News.Player));

        Assert.Equal(("Anna", 3000, 4, 22), (Player.Username, Player.ChipsBalance, Player.Level, Player.GoldBalance));
        Assert.Equal((10, 90, 2, 50), (Player.ExpOnLevel, Player.ExpToNextLevel, Player.VIPLevel, Player.VIPPointsToNextLevel));
        Assert.Equal((3, 7), (_client.Get<BadgesInfo>().CollectionBadge.Value, _client.Get<BadgesInfo>().FriendshipBadge.Value));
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
        var info = TableRecord.ToTable(News.Player);
        info[key] = value;

        _told.Content = info;
        _client.Game.Run(_command.Execute);

        Assert.Equal((null, 0), (Player.Username, Player.ChipsBalance));
        Assert.Single(_client.TakeErrors());
    }

    [Fact]
    public void A_chest_is_locked_waits_or_is_ready_by_its_time()
    {
        Tell(News.Player);
        Tell(News.Player with { Chests = [Chest(0, -1), Chest(1, 0), Chest(2, 120), Chest(4, 0), Chest(-1, 0)], TimeToFreeChest = 3600 });

        var chests = _client.Get<LobbyChestsModel>();
        Assert.Equal([ChestSlotState.TapToUnlock, ChestSlotState.ReadyToOpen, ChestSlotState.Waiting, ChestSlotState.Empty], chests.ChestSlots.Select(slot => slot.State.Value));
        Assert.Equal(("golden", FreeChestState.Resetting), (chests.ChestSlots[0].Name.Value, chests.FreeChest.State.Value));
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

        Tell(News.Player with { FreeRewardsLevel = 2, TimeToFreeRewards = secondsLeft });

        Assert.Equal(states, string.Join(", ", rewards.Rewards.Select(reward => reward.RewardState.Value)));
    }

    [Fact]
    public void A_duel_that_the_client_has_counted_stays_counted_for_this_player_only()
    {
        Tell(News.Player);
        var total = _client.Get<IPlayerStatisticsData>().DuelStats;
        total[0].Value = "11";

        Tell(News.Player);
        Assert.Equal("11", total[0].Value);

        Tell(News.Player with { PlayerId = 1002 });
        Assert.Equal("10", total[0].Value);
        Assert.False(_client.Get<IPlayerStatisticsData>().IsRiskStatsActive);
    }

    [Fact]
    public void A_player_who_was_asked_for_his_opinion_is_not_asked_again_by_the_same_news()
    {
        var rateUs = _client.Get<RateUsModel>();
        Tell(News.Player);
        Assert.True(rateUs.NeedToShow);

        rateUs.NeedToShow = false;
        Tell(News.Player);
        Assert.False(rateUs.NeedToShow);

        Tell(News.Player with { PlayerId = 1002 });
        Assert.True(rateUs.NeedToShow);
    }

    private bool Tell(PlayerInfo info)
    {
        _told.Content = TableRecord.ToTable(info);
        return _client.Game.Run(_command.Execute).IsSuccess;
    }

    private static SlotChest Chest(int slot, int seconds) => new(slot, 5, "Golden", seconds, 10);
}
