using Components.AdsManagement;
using Protocol;
using static Components.AdsManagement.ShowRewardedAdAsyncCommand;

namespace Play;

/// <summary>Adverts as players meet them: for a reward, and after a match.</summary>
public sealed class AdvertTests : IDisposable
{
    private const string Sheet = SceneNames.AdvertSheet;

    private readonly World _world = new(options: options => options with { ShowsAdvertsBetweenMatches = true }) { Adverts = AdvertOutcome.Shown };

    public void Dispose() => _world.Dispose();

    [Fact]
    public void Who_watches_an_advert_to_its_end_gets_his_reward()
    {
        var player = _world.Player().Enters();
        var status = Watches(player, AdPlacementCodes.FREE_REWARDS);
        player.Sees("Test ad");
        player.Presses(Key.Escape);
        Assert.False(player.CanTap($"{Sheet}/Close"));
        Assert.Equal(AdStatus.Showing, Watches(player, AdPlacementCodes.VIP_CHEST).Result);

        player.Sees("Done! This one counts");
        player.Taps($"{Sheet}/Close");
        player.Leaves(Sheet);
        player.Sees("Congratulations");
        Assert.Equal(AdStatus.Ended, status.Result);
        player.Passes(6);
        Assert.Equal(3100, player.Get<IPlayerGlobalData>().ChipsBalance);
    }

    [Fact]
    public void What_was_watched_counts_once_even_if_nobody_heard_of_it_before_the_game_was_closed()
    {
        var player = _world.Player().Enters();
        Watches(player, AdPlacementCodes.FREE_REWARDS);
        player.Sees("Done! This one counts");
        _world.IsDown = true;
        player.Taps($"{Sheet}/Close");
        player.Passes(2);
        player.Dispose();
        _world.IsDown = false;
        for (var start = 0; start < 2; start++)
        {
            player = _world.Player().Enters();
            player.Passes(8);
            Assert.Equal(3100, player.Get<IPlayerGlobalData>().ChipsBalance);
            player.Dispose();
        }
    }

    [Fact]
    public void What_one_player_has_watched_for_is_his_though_another_one_uses_the_device_now()
    {
        var player = _world.Player().Enters();
        var id = player.Id;
        Watches(player, AdPlacementCodes.FREE_REWARDS);
        player.Sees("Done! This one counts");
        _world.IsDown = true;
        player.Taps($"{Sheet}/Close");
        player.Passes(2);
        player.Dispose();

        player = _world.Player();
        player.Taps("Menu_Logo/VK");
        player.Passes(1);
        _world.IsDown = false;
        player.Taps("SignIn_Popup/SignIn");
        player.Waits(SceneNames.Lobby_Main, atMost: 30);
        player.Passes(10);
        Assert.Equal((3100, 3000), (_world.Server.Accounts.Get(id).Chips, player.Get<IPlayerGlobalData>().ChipsBalance));
    }

    [Fact]
    public void An_advert_that_the_server_has_not_heard_of_counts_before_the_next_one()
    {
        var player = _world.Player().Enters();
        foreach (var isLost in (bool[])[true, false])
        {
            Watches(player, AdPlacementCodes.FREE_REWARDS);
            player.Sees("Done! This one counts");
            _world.IsSilent = isLost;
            player.Taps($"{Sheet}/Close");
            player.Sees("Congratulations");
            player.Passes(1);
            _world.IsSilent = false;
            player.Taps("System_Message/Green");
        }
        player.Passes(6);
        Assert.Equal(3250, player.Get<IPlayerGlobalData>().ChipsBalance);
    }

    /// <summary>It comes when a rematch has begun below the sheet and the opponent leaves.</summary>
    [Fact]
    public void An_advert_between_matches_does_not_take_the_place_of_one_that_is_watched_for_a_reward()
    {
        var player = _world.Player().Enters();
        var status = Watches(player, AdPlacementCodes.FREE_REWARDS);
        player.Waits(Sheet);
        player.Game.Run(() => Assert.True(player.Get<InterstitialManager>().Show("")));
        player.Sees("Done! This one counts");
        player.Taps($"{Sheet}/Close");
        player.Leaves(Sheet);
        player.Sees("Congratulations");
        Assert.Equal(AdStatus.Ended, status.Result);
    }

    [Theory]
    [InlineData(AdvertOutcome.None, AdStatus.Skipped, "No ad is ready")]
    [InlineData(AdvertOutcome.Failure, AdStatus.Failed, "That didn’t work")]
    [InlineData(AdvertOutcome.Silence, AdStatus.Failed, "That didn’t work")]
    public void Whatever_goes_wrong_is_told_and_the_next_advert_comes(AdvertOutcome outcome, AdStatus expected, string message)
    {
        _world.Adverts = outcome;
        var player = _world.Player().Enters();
        var status = Watches(player, AdPlacementCodes.FREE_REWARDS);
        player.Sees(message, atMost: 12);
        Assert.Equal(expected, status.Result);
        player.Taps("System_Message/Green");

        player.Game.Run(() => player.Get<TestAdvertService>().Outcome = AdvertOutcome.Shown);
        player.Passes(70);
        player.Game.Run(() => player.Get<Signals>().Fire(new ShowRewardedAdSignal { adPlacementCode = AdPlacementCodes.FREE_REWARDS }));
        player.Waits(Sheet);
    }

    [Theory]
    [InlineData(AdvertOutcome.Shown)]
    [InlineData(AdvertOutcome.None)]
    [InlineData(AdvertOutcome.Failure)]
    [InlineData(AdvertOutcome.Silence)]
    public void After_a_match_an_advert_may_come_and_never_bars_the_way(AdvertOutcome outcome)
    {
        _world.Adverts = outcome;
        var player = _world.Player().Enters();
        player.ChoosesDuel();
        player.BeginsDuel();
        player.Passes(1);
        player.Taps("Game/Leave");
        player.Taps("Game_Leave_Popup/Leave");
        if (outcome == AdvertOutcome.Shown)
        {
            player.Waits(Sheet);
            Assert.False(player.IsSeen("Lobby_Main/Play"));
            player.Passes(3.5);
            player.Presses(Key.Escape);
        }
        player.Waits(SceneNames.Lobby_Main, atMost: 15);
        player.Finds("Lobby_Main/Play");
    }

    /// <summary>He was invited while something waited to be seen, and that waits for the lobby.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Whoever_loses_his_connection_during_an_advert_after_a_match_still_comes_to_the_result(bool isChest)
    {
        var (ada, bob) = (_world.Player("Ada").Enters(), _world.Player("Bob").Enters());
        _world.Server.Accounts.ChangeBoth(ada.Id, bob.Id, (player, id) => player with { Friends = player.Friends.With(id) });
        ada.Taps("Lobby_Main/Friends/Button");
        ada.Taps("Friends/People/Content/Friends/Sheet/Person/Act");
        ada.Taps("SelectBet_Popup/Bet100/Choose");
        bob.Sees("invites you");
        bob.Becomes(account => isChest
            ? account with { GivenChests = ["wooden"] }
            : account with { Untold = [new(true, [new("rewards/Gold", "rewards/Gold", 5, RewardType.Gold)], [])] });
        bob.Taps("GameInvitation/Accept");
        bob.BeginsDuel();
        ada.BeginsDuel();
        ada.Passes(1);
        ada.Taps("Game/Leave");
        ada.Taps("Game_Leave_Popup/Leave");

        bob.Waits(Sheet);
        _world.Breaks();
        bob.Taps($"{Sheet}/Close");
        bob.Waits(SceneNames.GameOver_DuelGame);
        bob.Taps($"{SceneNames.GameOver_DuelGame}/Continue");
        bob.Waits(isChest ? SceneNames.ChestOpening : SceneNames.Popup_ShopRewards);
    }

    [Fact]
    public void Members_of_the_club_are_spared_adverts_between_matches()
    {
        var player = _world.Player().Enters();
        player.Becomes(account => account with { MemberUntil = _world.Today.AddDays(1) });
        player.ChoosesDuel();
        player.BeginsDuel();
        player.Taps("Game/Leave");
        player.Taps("Game_Leave_Popup/Leave");
        player.Waits(SceneNames.Lobby_Main);
        player.Passes(3);
        Assert.False(player.IsSeen($"{Sheet}/Close"));
        Assert.True(player.CanTap("Lobby_Main/Play"));
    }

    private static Task<AdStatus> Watches(TestPlayer player, string placement) =>
        player.Game.Run(() => player.Get<ShowRewardedAdAsyncCommand>().Execute(placement, CancellationToken.None));
}
