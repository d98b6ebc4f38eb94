using Components.AdsManagement;
using Components.BattlePass;
using Play.Chests;
using Protocol;
using Protocol.Lobby;
using Account = Server.Accounts.Account;

namespace Play.Seasons;

/// <summary>The season pass as its player meets it.</summary>
public sealed class SeasonTests : IDisposable
{
    private const string Screen = SceneNames.BattlePassMainScreen;
    private const string Claim = SceneNames.BP_SeasonRewardClaim_Popup;
    private const string Passes = SceneNames.BP_SeasonOffer_Popup;
    private const string Reminder = SceneNames.BP_SeasonOfferSmall_Popup;
    private const string Given = SceneNames.Popup_ShopRewards;
    private const int AllPoints = 3770;

    private World _world = new();

    public void Dispose() => _world.Dispose();

    [Fact]
    public void A_duel_brings_points_and_the_new_level_a_reward()
    {
        var player = _world.Player(account: Has(points: 59)).Enters();
        Assert.Equal("59/60", player.Reads("Lobby_Main/Season/Progress/Label"));
        player.ChoosesDuel();
        player.Waits(SceneNames.FindOpponent);
        player.BeginsDuel();
        player.PlaysToTheEnd();
        player.Passes(3);
        player.Taps($"{SceneNames.GameOver_DuelGame}/Back");
        player.Waits(SceneNames.Lobby_Main);
        player.Passes(3);
        Assert.Equal("2", player.Reads("Lobby_Main/Season/Running/Level"));

        Opens(player);
        player.Sees("Level 20: Emoji");
        Collects(player, 102);
        player.Passes(3);
        Assert.Equal(6, player.Get<IPlayerGlobalData>().PowerDiceBalance);
        player.Presses(Key.Escape);
        player.Waits(SceneNames.Lobby_Main);
        player.AssertBalances();
    }

    /// <summary>What was drawn, and what the VIP club gives its new member, is shown afterwards. All else was seen already.</summary>
    [Theory]
    [InlineData(101, "Chips 3200")]
    [InlineData(105, "Gold 25")]
    [InlineData(104, "Cards", true)]
    [InlineData(205, "ChatItems")]
    [InlineData(210, "ChatItems")]
    [InlineData(225, "Vip", true)]
    [InlineData(230, "Cup")]
    public void Every_kind_of_reward_is_collected_once(int id, string expected, bool bringsMore = false)
    {
        var player = _world.Player(account: Has(AllPoints, PremiumPassTypes.Premium)).Enters();
        Opens(player);
        Collects(player, id);
        if (bringsMore)
        {
            player.Waits(Given);
            player.Taps($"{Given}/Ok");
            player.Leaves(Given);
        }

        player.Passes(6);
        Assert.False(player.IsSeen($"{Given}/Ok"));
        var account = player.Account;
        Assert.True(expected.Split(' ')[0] switch
        {
            "Chips" => account.Chips == 3200,
            "Gold" => account.Gold == 25,
            "Cards" => account.Collection.Parts.Values.Sum() == 3,
            "ChatItems" => account.ChatItems.Count == 1,
            "Vip" => account.MemberUntil != null,
            _ => account.Collection.PartsOf(207) > 0,
        });
        player.Taps($"{Screen}/Reward{id}");
        player.Passes(1);
        Assert.False(player.IsSeen($"{Claim}/Stage"));
    }

    [Fact]
    public void A_chest_opens_over_the_season_and_leads_back_there()
    {
        var player = _world.Player(account: Has(AllPoints)).Enters();
        Opens(player);
        Collects(player, 108);
        player.Waits(SceneNames.ChestOpening);
        player.Presses(Key.Escape);
        player.LooksThroughChest();
        player.Leaves(SceneNames.ChestOpening);
        player.Passes(1);
        Collects(player, 109);
        player.Passes(2);
        player.Presses(Key.Escape);
        player.Waits(SceneNames.Lobby_Main);
        player.Finds("Lobby_Main/Play");
        player.AssertBalances();
    }

    [Theory]
    [InlineData(AdvertOutcome.Shown, 3400)]
    [InlineData(AdvertOutcome.None, 3000)]
    public void An_advert_doubles_chips_or_leaves_them_there(AdvertOutcome outcome, int chips)
    {
        _world.Adverts = outcome;
        var player = _world.Player(account: Has()).Enters();
        Opens(player);
        player.Taps($"{Screen}/Reward101");
        player.Waits(Claim);
        player.Taps($"{Claim}/Double");
        if (outcome == AdvertOutcome.Shown)
        {
            player.Sees("Done! This one counts");
            player.Taps($"{SceneNames.AdvertSheet}/Close");
            player.Sees("x 400");
        }

        player.Leaves(Claim);
        player.Passes(6);
        Assert.Equal(chips, player.Account.Chips);
        Assert.Equal(outcome == AdvertOutcome.Shown ? 0 : 1, player.Get<BattlePass>().ClaimableRewardsCount.Value);
        Assert.False(player.IsSeen($"{Given}/Ok"));
        if (outcome != AdvertOutcome.Shown)
            return;
        player.Presses(Key.Escape);
        player.Waits(SceneNames.Lobby_Main);
        player.AssertBalances();
    }

    /// <summary>Offered to whoever has just taken the last reward that he had reached, and always there on the track.</summary>
    [Fact]
    public void An_advert_brings_points_for_the_next_level()
    {
        _world.Adverts = AdvertOutcome.Shown;
        var player = _world.Player(account: Has(points: 60 + 65 + 70 + 60)).Enters();
        Opens(player);
        Collects(player, 104);
        player.Waits(Given);
        player.Taps($"{Given}/Ok");
        player.Waits(SceneNames.Popup_BattlePassSpeedUpOffer);
        player.Presses(Key.Escape);
        player.Leaves(SceneNames.Popup_BattlePassSpeedUpOffer);

        player.Taps($"{Screen}/Advertisement");
        player.Sees("+20 season points");
        player.Taps($"{SceneNames.Popup_BattlePassSpeedUpOffer}/Watch");
        player.Sees("Done! This one counts");
        player.Taps($"{SceneNames.AdvertSheet}/Close");
        player.Passes(4);
        Assert.Equal("5", player.Reads($"{Screen}/Panel/Level/Number"));
        Assert.Equal("5/80", player.Reads($"{Screen}/Panel/Progress/Label"));
        Assert.False(player.IsSeen($"{Screen}/Advertisement"));
        Collects(player, 105);
    }

    [Fact]
    public void Who_has_just_bought_a_pass_is_not_asked_to_watch_an_advert()
    {
        _world.Adverts = AdvertOutcome.Shown;
        var player = _world.Player(account: Has()).Enters();
        Opens(player);
        Collects(player, 101);
        player.Passes(2);
        Buys(player, "Buy", "Elite");
        player.Waits(Given);
        player.Taps($"{Given}/Ok");
        player.Leaves(Given);
        player.Passes(3);
        Assert.False(player.IsSeen($"{SceneNames.Popup_BattlePassSpeedUpOffer}/Watch"));
    }

    [Fact]
    public void The_shop_leads_to_both_passes()
    {
        var player = _world.Player(account: Has()).Enters();
        player.Taps("Lobby_Bars/Shop");
        player.Waits(SceneNames.Shop_Main);
        player.Passes(2);
        player.Taps($"{SceneNames.Shop_Main}/net.morvanta.dobrix.goldenpass/Buy");
        player.Waits(Passes);
        player.Presses(Key.Escape);
        player.Leaves(Passes);
        player.Presses(Key.Escape);
        player.Waits(SceneNames.Lobby_Main);
        player.Finds("Lobby_Main/Play");
        player.Finds("Lobby_Bars/Shop");
    }

    [Fact]
    public void Who_buys_a_pass_on_the_lobbys_banner_reads_that_he_has_it()
    {
        var player = _world.Player(account: Has()).Enters();
        player.Game.Run(() => player.Get<Signals>().Fire(new Components.Shop.PressBuySignal("net.morvanta.dobrix.goldenpass")));
        player.Taps($"{SceneNames.PurchaseSheet}/Buy");
        player.Waits(Given);
        player.Sees("Golden pass");
        player.Sees("Active!");
        player.Sees("VIP points");
    }

    [Fact]
    public void The_golden_pass_opens_its_track_and_the_elite_pass_doubles_the_other()
    {
        var player = _world.Player(account: Has()).Enters();
        Opens(player);
        player.Taps($"{Screen}/Reward201");
        player.Sees("With the golden pass");

        // What is in it can be looked at first.
        player.Taps($"{Screen}/Buy");
        player.Waits(Passes);
        player.Taps($"{Passes}/Preview");
        player.Waits(SceneNames.Popup_BattlePassOffer);
        player.Sees("x 1000");
        player.Presses(Key.Escape);
        player.Leaves(SceneNames.Popup_BattlePassOffer);
        player.Waits(Passes);
        player.Presses(Key.Escape);
        player.Leaves(Passes);
        Buys(player, "Buy", "Golden");
        player.Waits(Given);
        player.Taps($"{Given}/Ok");
        player.Leaves(Given);
        player.Sees("Your pass is active");
        Collects(player, 201);
        player.Passes(2);
        Assert.Equal(4000, player.Account.Chips);

        // It can be raised, and then doubles without an advert.
        player.Becomes(account => account with { Season = account.Season with { Pass = PremiumPassTypes.ExtendedPremium } });
        player.Passes(1);
        player.Taps($"{Screen}/Reward101");
        player.Waits(Claim);
        player.Taps($"{Claim}/DoubleByPass");
        player.Sees("x 400");
        player.Leaves(Claim);
        Assert.Equal(4400, player.Account.Chips);
    }

    [Fact]
    public void Escape_leads_out_of_a_reward_and_of_a_purchase()
    {
        var player = _world.Player(account: Has()).Enters();
        Opens(player);
        player.Taps($"{Screen}/Reward101");
        player.Waits(Claim);
        player.Presses(Key.Escape);
        player.Leaves(Claim);

        player.Taps($"{Screen}/Buy");
        player.Waits(Passes);
        player.Taps($"{Passes}/Golden/Buy");
        player.Waits(SceneNames.PurchaseSheet);
        player.Presses(Key.Escape);
        player.Leaves(SceneNames.PurchaseSheet);
        player.Presses(Key.Escape);
        player.Leaves(Passes);
        Collects(player, 101);
    }

    /// <summary>The connection is lost from the payment on, and comes back.</summary>
    [Fact]
    public void A_pass_whose_answer_is_lost_comes_once()
    {
        var player = _world.Player(account: Has()).Enters();
        Opens(player);
        player.Taps($"{Screen}/Buy");
        player.Waits(Passes);
        player.Taps($"{Passes}/Elite/Buy");
        player.Waits(SceneNames.PurchaseSheet);
        player.Taps($"{SceneNames.PurchaseSheet}/Buy");
        _world.IsSilent = true;
        player.Passes(20);
        _world.Breaks();
        _world.IsSilent = false;
        player.Passes(40);
        Assert.Equal((PremiumPassTypes.ExtendedPremium, 20), (player.Account.Season.Pass, player.Account.Gold));
        Assert.Equal(PremiumPassTypes.ExtendedPremium, player.Get<BattlePass>().PremiumPassType.Value);
    }

    /// <summary>With the connection come new rows, and the open popup belongs to the old ones.</summary>
    [Fact]
    public void A_reward_counts_as_taken_though_the_connection_was_lost_while_it_was_open()
    {
        var player = _world.Player(account: Has()).Enters();
        Opens(player);
        player.Taps($"{Screen}/Reward101");
        player.Waits(Claim);
        _world.Breaks();
        player.Passes(6);
        player.Taps($"{Claim}/Claim");
        player.Leaves(Claim);
        player.Passes(1);
        Assert.Equal((3200, 0), (player.Account.Chips, player.Get<BattlePass>().ClaimableRewardsCount.Value));
    }

    /// <summary>The popup has shown its own reward, but no other gift.</summary>
    [Theory]
    [InlineData("Claim", 0, 0)]
    [InlineData("Claim", 0, 0.75)]
    [InlineData("Claim", 0.3, 0)]
    [InlineData("Claim", 0.3, 0.75)]
    [InlineData("Double", 0, 2)]
    [InlineData("Double", 0.8, 4)]
    public void Of_a_reward_and_a_gift_that_comes_while_it_is_collected_each_is_told_once(string way, double lag, double after)
    {
        (_world.Adverts, _world.Lag) = (AdvertOutcome.Shown, lag);
        var player = _world.Player(account: Has()).Enters();
        Opens(player);
        player.Taps($"{Screen}/Reward101");
        player.Taps($"{Claim}/{way}");
        player.Passes(after);
        _world.Server.Accounts.Change(player.Id, account => account with
        {
            Gold = account.Gold + 33,
            Untold = [.. account.Untold, new ShopRewards(true, [new PurchasedItem("rewards/Gold", "rewards/Gold", 33, RewardType.Gold)], [])],
        });
        if (way == "Double")
        {
            player.Sees("Done! This one counts");
            player.Taps($"{SceneNames.AdvertSheet}/Close");
        }

        var seen = new List<string>();
        for (var end = player.Now + 15; player.Now < end; player.Passes(1))
            if (player.CanTap($"{Given}/Ok"))
            {
                seen.Add(player.Reads($"{Given}/Item0/Amount"));
                player.Taps($"{Given}/Ok");
            }
        Assert.Equal(["33"], seen);
        Assert.Empty(player.Account.ToldGifts);
        Assert.Equal(way == "Double" ? 3400 : 3200, player.Account.Chips);
        player.AssertBalances();
    }

    [Theory]
    [InlineData(0.4, "200")]
    [InlineData(1.2, "collected")]
    public void A_reward_whose_answer_was_lost_is_told_when_the_player_is_back_and_no_other(double breaks, string told)
    {
        _world.Lag = 0.3;
        var player = _world.Player(account: Has()).Enters();
        Opens(player);
        player.Taps($"{Screen}/Reward101");
        player.Taps($"{Claim}/Claim");
        player.Passes(breaks);
        _world.Breaks();
        var seen = new List<string>();
        for (var end = player.Now + 20; player.Now < end; player.Passes(0.5))
            if (player.IsSeen($"{Claim}/Collected"))
            {
                seen.Add("collected");
                player.Leaves(Claim);
            }
            else if (player.CanTap($"{Given}/Ok"))
            {
                seen.Add(player.Reads($"{Given}/Item0/Amount"));
                player.Taps($"{Given}/Ok");
                player.Leaves(Given);
            }
        Assert.Equal([told], seen);
        Assert.Empty(player.Account.ToldGifts);
        Assert.Equal(3200, player.Account.Chips);
        player.AssertBalances();
    }

    [Fact]
    public void No_pass_is_sold_for_a_season_that_is_over()
    {
        _world.Dispose();
        _world = new World(options: options => options with { PassSeason = TimeSpan.FromMinutes(10) });
        var player = _world.Player(account: Has()).Enters();
        Opens(player);
        player.Taps($"{Screen}/Buy");
        player.Waits(Passes);
        player.Leaves(Passes, atMost: 600);
        player.Sees("The season is over!");
    }

    [Fact]
    public void A_season_that_ends_before_the_players_eyes_leaves_time_to_collect()
    {
        _world.Dispose();
        _world = new World(options: options => options with { PassSeason = TimeSpan.FromMinutes(10) });
        var player = _world.Player(account: Has(points: 60)).Enters();
        Opens(player);
        player.Taps($"{Screen}/Reward101");
        player.Waits(Claim);
        player.Passes(600);
        player.Taps($"{Claim}/Claim");
        player.Leaves(Claim);
        player.Sees("The season is over!");
        Assert.False(player.CanTap($"{Screen}/Buy"));

        // One reward is left: whoever goes back is told, and may stay.
        player.Presses(Key.Escape);
        player.Waits(SceneNames.SystemMessage);
        player.Sees("Rewards left behind!");
        player.Taps($"{SceneNames.SystemMessage}/Green");
        player.Leaves(SceneNames.SystemMessage);
        Collects(player, 102);
        player.Passes(3);
        player.Presses(Key.Escape);
        player.Waits(SceneNames.Lobby_Main);
        player.Sees("Lantern Season");
        Assert.Equal((3200, 6), (player.Account.Chips, player.Account.PowerDice));

        // Left once more with something in it, and with the game closed.
        Opens(player);
        player.Dispose();
        _world.Passes(700);
        player = _world.Player().Enters();
        player.Passes(3);
        player.Sees("The season is over!");
        Opens(player);
        player.Presses(Key.Escape);
        player.Waits(SceneNames.SystemMessage);
        player.Taps($"{SceneNames.SystemMessage}/Orange");
        player.Waits(SceneNames.Lobby_Main);
        player.Sees("Sea Breeze Season");
        Assert.Equal(3200, player.Account.Chips);
    }

    [Fact]
    public void The_season_introduces_itself_before_its_passes_and_reminds_no_more_often_than_every_eight_hours()
    {
        var player = _world.Player(account: Has(), wantsReminders: true).Enters();
        player.Waits(Reminder);
        player.Sees("Every duel brings season points");
        player.Taps($"{Reminder}/Show");
        player.Waits(Screen);
        player.Passes(3);
        Assert.False(player.IsSeen($"{Passes}/Ribbon"));
        player.Presses(Key.Escape);
        player.Waits(SceneNames.Lobby_Main);
        player.Passes(30);
        Assert.False(player.IsSeen($"{Reminder}/Show"));
        player.Dispose();

        player = _world.Player(wantsReminders: true).Enters();
        player.Passes(20);
        Assert.False(player.IsSeen($"{Reminder}/Show"));
        player.Dispose();
        _world.Passes(8 * 3600);
        player = _world.Player(wantsReminders: true).Enters();
        player.Waits(Reminder);
        player.Taps($"{Reminder}/Show");
        player.Waits(Passes);
        player.Presses(Key.Escape);
        player.Leaves(Passes);
        player.Presses(Key.Escape);
        player.Finds("Lobby_Main/Play");
    }

    /// <summary>On the level on which the season opens.</summary>
    private static Func<Account, Account> Has(int points = 0, PremiumPassTypes pass = PremiumPassTypes.None) =>
        account => account.OnLevel(3) with { Duels = account.Duels with { Games = 3 }, Season = account.Season with { Points = points, Pass = pass } };

    private static void Opens(TestPlayer player)
    {
        player.Taps("Lobby_Main/Season");
        player.Waits(Screen);
        player.Passes(5);
    }

    /// <summary>Scrolls there, and takes it.</summary>
    private static void Collects(TestPlayer player, int id)
    {
        player.Game.Run(() => player.Get<BPView>(Screen).RewardsContent.SetScrollAt((id % 100) - 1));
        player.Passes(0.5);
        player.Taps($"{Screen}/Reward{id}");
        player.Waits(Claim);
        player.Taps($"{Claim}/Claim");
        player.Leaves(Claim);
    }

    private static void Buys(TestPlayer player, string way, string pass)
    {
        player.Taps($"{Screen}/{way}");
        player.Waits(Passes);
        player.Taps($"{Passes}/{pass}/Buy");
        player.Waits(SceneNames.PurchaseSheet);
        player.Taps($"{SceneNames.PurchaseSheet}/Buy");
        player.Leaves(Passes);
    }
}
