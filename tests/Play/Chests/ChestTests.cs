using Components.AdsManagement;
using Components.Chest;
using Server.Accounts;
using Account = Server.Accounts.Account;

namespace Play.Chests;

public sealed class ChestTests : IDisposable
{
    private const string Opening = SceneNames.ChestOpening;

    private readonly World _world = new();

    public void Dispose() => _world.Dispose();

    [Fact]
    public void The_first_chest_is_ready_in_seconds_and_its_cards_add_up_to_what_the_server_has_granted()
    {
        var player = _world.Player().Enters();
        player.Taps("Lobby_Main/Slot0");
        player.Sees("00:04");
        player.Visible("Lobby_Main/Slot0/Open");
        player.Taps("Lobby_Main/Slot0");
        player.Waits(Opening);
        player.Heard(Sounds.ChestArrival);
        player.Sees("Click to open it!");

        Empties(player, before: 3000);
        Assert.False(player.CanTap("Lobby_Main/Slot0"));
    }

    [Fact]
    public void A_slow_double_click_leaves_open_what_it_has_opened()
    {
        var player = _world.Player(account: account => account with { Chests = [Chest(account, 0, "waits")] }).Enters();
        var slot = player.Finds("Lobby_Main/Slot0");
        Click();
        player.Passes(0.4);
        Click();
        player.Passes(1);
        Assert.True(player.IsSeen($"{SceneNames.Popup_Chest}/Ribbon"));

        Click();
        player.Leaves(SceneNames.Popup_Chest);

        void Click()
        {
            player.Game.Input.PointerDown(slot);
            player.Game.Input.PointerUp(slot);
        }
    }

    /// <summary>What a tap on a slot means, by the chests beside it.</summary>
    [Theory]
    [InlineData("waits", false, "popup")]
    [InlineData("closed waits", false, "popup")]
    [InlineData("closed", false, "begins")]
    [InlineData("closed waits", true, "begins")]
    [InlineData("closed waits waits", true, "popup")]
    [InlineData("ready waits", false, "opens")]
    [InlineData("", false, "nothing")]
    public void A_tap_on_a_slot_does_what_can_be_done(string slots, bool isMember, string expected)
    {
        var player = _world.Player(account: account => account with
        {
            Chests = [.. slots.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select((state, slot) => Chest(account, slot, state))],
            VipLevel = 2,
            MemberUntil = isMember ? account.Created.AddDays(30) : null,
            Duels = account.Duels with { Games = 9 },
        }).Enters();
        player.Passes(1.5);
        if (expected == "nothing")
        {
            Assert.False(player.CanTap("Lobby_Main/Slot0"));
            return;
        }

        player.Taps("Lobby_Main/Slot0");
        player.Passes(1);
        Assert.Equal(expected == "popup", player.IsSeen($"{SceneNames.Popup_Chest}/Ribbon"));
        Assert.Equal(expected == "opens", player.IsSeen($"{Opening}/Stage"));
        Assert.Equal(expected == "begins", Slot(player).State.Value == ChestSlotState.Waiting && slots.StartsWith("closed", StringComparison.Ordinal));
    }

    [Fact]
    public void Whoever_has_the_gold_opens_a_chest_at_once_and_whoever_has_not_is_told()
    {
        var player = _world.Player(account: account => account with { Chests = [Chest(account, 0, "waits", "golden")], Gold = 31 }).Enters();
        player.Taps("Lobby_Main/Slot0");
        Assert.Equal("32", player.Reads($"{SceneNames.Popup_Chest}/OpenNow/Cost"));
        player.Taps($"{SceneNames.Popup_Chest}/OpenNow");
        player.Waits(SceneNames.SystemMessage);
        player.Presses(Key.Escape);
        player.Leaves(SceneNames.SystemMessage);

        player.Becomes(account => account with { Gold = 32 });
        player.Passes(2);
        player.Taps($"{SceneNames.Popup_Chest}/OpenNow");
        player.Waits(Opening);
        Empties(player, before: 3000);
        Assert.Equal(0, player.Get<IPlayerGlobalData>().GoldBalance);
    }

    [Fact]
    public void The_price_of_a_chest_falls_while_he_only_looks_on()
    {
        var player = _world.Player(account: account => account with { Chests = [Chest(account, 0, "waits")], Gold = 16 }).Enters();
        player.Passes(4 * 3600);
        Assert.Equal("16", player.Reads("Lobby_Main/Slot0/OpenNow/Price"));
        player.Taps("Lobby_Main/Slot0");
        player.Taps($"{SceneNames.Popup_Chest}/OpenNow");
        player.Waits(Opening);
    }

    [Fact]
    public void A_chest_that_adverts_have_made_ready_opens_though_its_clock_never_ran()
    {
        var player = _world.Player(account: account => account with { Chests = [Chest(account, 0, "waits"), Chest(account, 1, "closed") with { UnlockSeconds = 0 }] }).Enters();
        player.Taps("Lobby_Main/Slot1");
        player.Waits(Opening);
    }

    [Fact]
    public void A_chest_that_was_opened_elsewhere_says_so_and_leaves_the_lobby_as_it_is()
    {
        var player = _world.Player(account: account => account with { Chests = [Chest(account, 0, "ready")] }).Enters();
        player.Visible("Lobby_Main/Slot0/Open");

        // The news of it are still on their way when he taps.
        _world.Server.Accounts.Change(player.Id, account => account with { Chests = [] });
        player.Game.Run(() => player.Get<Signals>(SceneNames.Lobby_Main).Fire(new ClickChestSlotSignal(0)));

        player.Sees("open already");
        Assert.False(player.IsSeen($"{Opening}/Stage"));
        player.Taps("System_Message/Green");
        player.Leaves(SceneNames.SystemMessage);
        player.Finds("Lobby_Main/Play");
        Assert.False(player.CanTap("Lobby_Main/Slot0"));
    }

    [Fact]
    public void Closing_the_game_in_the_middle_of_the_scene_loses_nothing()
    {
        var player = _world.Player(account: account => account with { Chests = [Chest(account, 0, "ready", "royal")] }).Enters();
        player.Taps("Lobby_Main/Slot0");
        player.Waits(Opening);
        player.Taps($"{Opening}/Ground");
        player.Dispose();

        player = _world.Player().Enters();
        player.Passes(2);
        Assert.InRange(player.Get<IPlayerGlobalData>().ChipsBalance, 5500, 9000);
        player.AssertBalances();
        Assert.False(player.CanTap("Lobby_Main/Slot0"));
    }

    [Fact]
    public void The_gift_comes_back_after_hours_and_at_once_to_who_has_lost_his_chips()
    {
        var player = _world.Player(account: account => account with { Chests = [] }).Enters();
        player.Taps("Lobby_Main/GiftChest");
        player.Waits(Opening);
        Empties(player, before: 3000);
        player.Taps("Lobby_Main/GiftChest");
        player.Waits(SceneNames.Popup_FreeChest);
        player.Sees("3h 59m");
        player.Sees("150-300");
        player.Presses(Key.Escape);
        player.Leaves(SceneNames.Popup_FreeChest);

        player.Becomes(account => account with { Chips = 40 });
        player.Passes(2);
        player.Taps("Lobby_Main/GiftChest");
        player.Waits(Opening);
        Empties(player, before: 40);
        player.Taps("Lobby_Main/GiftChest");
        player.Sees("3h 5");
    }

    [Fact]
    public void A_chest_from_a_match_lies_in_the_first_free_slot()
    {
        // However he plays, it brings him this one.
        using var world = new World(settings: economy => economy with
        {
            Tables = economy.Tables with
            {
                Duel = economy.Tables.Duel with { Tables = [.. economy.Tables.Duel.Tables.Select(table => table with { Chests = [new(1, "silver")] })] },
            },
        });
        var player = world.Player(account: account => account with { Duels = account.Duels with { Games = 9 } }).Enters();
        player.ChoosesDuel();
        player.BeginsDuel();
        player.PlaysToTheEnd();
        player.Taps($"{SceneNames.GameOver_DuelGame}/Continue");
        player.Waits(SceneNames.Lobby_Main);
        player.Passes(2);
        player.Visible("Lobby_Main/Slot1/Unlock");
        Assert.Equal("3h 0m", player.Reads("Lobby_Main/Slot1/Takes"));
        player.Waits(SceneNames.Popup_RateUs);
        player.Presses(Key.Escape);
        player.Leaves(SceneNames.Popup_RateUs);
        Assert.False(player.CanTap("Lobby_Main/Slot2"));
        player.Taps("Lobby_Main/Slot1");
        player.Visible("Lobby_Main/Slot1/OpenNow");
        player.Taps("Lobby_Main/Slot0");
        player.Sees("Another chest opens first");
    }

    [Fact]
    public void A_watched_advert_makes_a_chest_open_half_an_hour_sooner()
    {
        _world.Adverts = AdvertOutcome.Shown;
        var player = _world.Player(account: account => account with { Chests = [Chest(account, 0, "waits")] }).Enters();
        player.Taps("Lobby_Main/Slot0");
        player.Taps($"{SceneNames.Popup_Chest}/SpeedUp");
        Watches(player);
        player.Sees("opens sooner");
        player.Leaves(SceneNames.Popup_Chest);
        Assert.InRange(Slot(player).TimeToUnlock, 26900, 27000);
        Assert.Equal("30", player.Reads("Lobby_Main/Slot0/OpenNow/Price"));

        player.Taps("Lobby_Main/Slot0");
        player.Finds($"{SceneNames.Popup_Chest}/SpeedUp");
    }

    [Theory]
    [InlineData(AdvertOutcome.None, "No ad is ready")]
    [InlineData(AdvertOutcome.Failure, "That didn’t work")]
    [InlineData(AdvertOutcome.Silence, "That didn’t work")]
    public void An_advert_that_does_not_come_is_told_of_and_the_chest_can_still_be_opened(AdvertOutcome outcome, string message)
    {
        _world.Adverts = outcome;
        var player = _world.Player(account: account => account with { Chests = [Chest(account, 0, "waits")], Gold = 100 }).Enters();
        player.Taps("Lobby_Main/Slot0");
        player.Taps($"{SceneNames.Popup_Chest}/SpeedUp");
        player.Sees(message, atMost: 12);
        player.Taps("System_Message/Green");
        player.Leaves(SceneNames.SystemMessage);
        player.Finds($"{SceneNames.Popup_Chest}/SpeedUp");
        player.Taps($"{SceneNames.Popup_Chest}/OpenNow");
        player.Waits(Opening);
    }

    [Fact]
    public void Members_have_the_gift_at_once_for_an_advert_but_not_twice_running()
    {
        _world.Adverts = AdvertOutcome.Shown;
        var player = _world.Player(account: account => account with { Chests = [], MemberUntil = account.Created.AddDays(30), FreeChestAt = account.Created.AddHours(4) }).Enters();
        player.Taps("Lobby_Main/GiftChest");
        player.Taps($"{SceneNames.Popup_FreeChest}/SpeedUp");
        Watches(player);
        player.Taps($"{SceneNames.Popup_FreeChest}/Open");
        player.Waits(Opening);
        Empties(player, before: 3000);
        player.Taps("Lobby_Main/GiftChest");
        player.Waits(SceneNames.Popup_FreeChest);
        player.Sees("3h 59m");
        Assert.False(player.IsSeen($"{SceneNames.Popup_FreeChest}/SpeedUp"));
    }

    [Fact]
    public void A_chest_leads_back_to_the_screen_over_which_it_came()
    {
        var player = _world.Player().Enters();
        player.Taps("Lobby_Bars/Collection");
        player.Sees("Leather cup");
        player.Becomes(account => account with { GivenChests = ["silver"] });
        player.Waits(Opening);
        player.LooksThroughChest();
        player.Leaves(Opening);
        player.Finds("Collection/Tab1");
        Assert.False(player.IsSeen("Lobby_Main/Play"));
        player.Presses(Key.Escape);
        player.Finds("Lobby_Main/Play");
    }

    [Fact]
    public void A_chest_is_bought_in_the_shop_opens_and_leads_back_there()
    {
        const string golden = $"{SceneNames.Shop_Main}/net.morvanta.dobrix.chestgolden";
        var player = _world.Player().Enters();
        player.Taps("Lobby_Bars/Tabs/Shop");
        player.Waits(SceneNames.Shop_Main);
        player.Passes(0.5);
        player.Turns(golden, -12);
        player.Taps($"{golden}/Buy");
        player.Sees("Always inside");
        player.Presses(Key.Escape);
        player.Leaves(SceneNames.Popup_Chest);

        player.Taps($"{golden}/Buy");
        player.Taps($"{SceneNames.Popup_Chest}/Buy");
        player.Taps($"{SceneNames.PurchaseSheet}/Cancel");
        player.Leaves(SceneNames.PurchaseSheet);
        player.Taps($"{SceneNames.Popup_Chest}/Buy");
        player.Taps($"{SceneNames.PurchaseSheet}/Buy");
        player.Waits(Opening);
        player.LooksThroughChest();
        player.Leaves(Opening);
        player.Sees("VIP points");
        player.Taps($"{SceneNames.Popup_ShopRewards}/Ok");
        player.Leaves(SceneNames.Popup_ShopRewards);
        player.AssertBalances();
        player.Taps($"{golden}/Buy");
        player.Waits(SceneNames.Popup_Chest);
    }

    /// <summary>It closes while the chest is shown, and gives the lobby its turn back.</summary>
    [Fact]
    public void A_popup_that_closes_below_a_chest_does_not_let_the_lobby_through()
    {
        var player = _world.Player().Enters();
        player.Becomes(account => account with { FreeChestAt = account.Created.AddHours(4) });
        player.Passes(2);
        player.Taps("Lobby_Main/GiftChest");
        player.Waits(SceneNames.Popup_FreeChest);
        player.Becomes(account => account with { GivenChests = ["silver"] });
        player.Waits(Opening);
        player.Game.Run(() => player.Get<ClosePopupCommand>(SceneNames.Popup_FreeChest).Run());
        player.Passes(1);
        Assert.False(player.Get<IContextManager>().IsActive(Core.ExecutionContext.Lobby));
        player.LooksThroughChest();
        player.Leaves(Opening);
        player.Finds("Lobby_Main/Play");
        player.Taps("Lobby_Main/GiftChest");
        player.Waits(SceneNames.Popup_FreeChest);
    }

    [Fact]
    public void A_connection_lost_over_an_open_chest_does_not_keep_the_next_one_shut()
    {
        var player = _world.Player(account: account => account with { Chests = [Chest(account, 0, "ready"), Chest(account, 1, "ready")] }).Enters();
        player.Taps("Lobby_Main/Slot0");
        player.Waits(Opening);
        _world.IsDown = true;
        _world.Breaks();
        player.Waits(SceneNames.LoginScreen, atMost: 40);
        player.Leaves(Opening);
        _world.IsDown = false;
        player.Waits(SceneNames.Lobby_Main, atMost: 60);
        player.Waits(Opening);
        player.LooksThroughChest();
        player.Leaves(Opening);
        Assert.False(player.CanTap("Lobby_Main/Slot0"));
        player.Taps("Lobby_Main/Slot1");
        player.Waits(Opening);
        player.LooksThroughChest();
        player.Leaves(Opening);
        player.Finds("Lobby_Main/Play");
    }

    [Fact]
    public void After_the_clock_was_put_back_no_chest_takes_longer_than_its_kind()
    {
        var player = _world.Player(account: account => account with
        {
            Chests = [Chest(account, 0, "waits") with { ReadyAt = account.Created.AddDays(400) }], FreeChestAt = account.Created.AddDays(400),
        }).Enters();
        player.Dispose();
        player = _world.Player().Enters();
        player.Passes(8);
        Assert.InRange(Slot(player).TimeToUnlock, 28000, 28800);
        Assert.InRange(player.Get<LobbyChestsModel>().FreeChest.TimeToUnlock, 14000, 14400);
    }

    [Fact]
    public void Chests_that_were_given_open_one_after_the_other()
    {
        var player = _world.Player().Enters();
        player.Becomes(account => account with { GivenChests = ["wooden", "silver"] });
        player.Waits(Opening);
        player.LooksThroughChest();
        player.Sees("Click to open it!");
        player.LooksThroughChest();
        player.Leaves(Opening);
        player.Finds("Lobby_Main/Play");
        player.Passes(2);
        player.AssertBalances();
    }

    private static void Watches(TestPlayer player)
    {
        player.Sees("Done! This one counts", atMost: 12);
        player.Taps($"{SceneNames.AdvertSheet}/Close");
        player.Leaves(SceneNames.AdvertSheet);
    }

    /// <param name="state">It is closed, its clock runs ("waits"), or it is ready.</param>
    private static Chest Chest(Account account, int slot, string state, string kind = "silver") =>
        new(slot, 100 + slot, kind, 28800, state switch { "closed" => null, "ready" => account.Created, _ => account.Created.AddHours(8) });

    private static ChestSlotModel Slot(TestPlayer player) => player.Get<LobbyChestsModel>().ChestSlots[0];

    /// <summary>Looks at every card and goes on. What they say is what he now owns more.</summary>
    private static void Empties(TestPlayer player, int before)
    {
        var prizes = player.Get<ChestOpeningModel>().Prizes;
        player.LooksThroughChest();
        player.Leaves(Opening);
        player.Finds("Lobby_Main/Play");
        player.Passes(2);
        player.AssertBalances();
        Assert.Equal(before + Sum(prizes, PrizeCardType.Chips, Protocol.RewardType.Chips), player.Get<IPlayerGlobalData>().ChipsBalance);
        Assert.Equal(5 + Sum(prizes, PrizeCardType.PowerDice, Protocol.RewardType.PowerDice), player.Get<IPlayerGlobalData>().PowerDiceBalance);
        var parts = prizes.OfType<CollectionPrizeCardModel>().Where(card => card.PrizeCardState != PrizeCardState.Duplicate).Sum(card => card.Amount);
        Assert.Equal(parts, player.Account.Collection.Parts.Values.Sum());
    }

    /// <summary>On cards of that kind, and on those of items that bring it.</summary>
    private static int Sum(IReadOnlyList<PrizeCardModel> prizes, PrizeCardType type, Protocol.RewardType reward) => prizes.Sum(prize => prize switch
    {
        CollectionPrizeCardModel { Parts: var parts } => parts.RewardType == reward ? parts.RewardAmount : 0,
        _ => prize.PrizeCardType == type ? prize.Amount : 0,
    });
}
