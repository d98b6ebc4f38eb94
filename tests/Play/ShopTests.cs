using Server.Tests;

namespace Play;

/// <summary>The shop as players use it, and what hands out gifts around it.</summary>
public sealed class ShopTests : IDisposable
{
    private const string Shop = SceneNames.Shop_Main;
    private const string Gifts = SceneNames.Popup_Rewards;
    private const string Popup = SceneNames.Popup_ShopRewards;

    private readonly World _world = new() { Adverts = Components.AdsManagement.AdvertOutcome.Shown };

    public void Dispose() => _world.Dispose();

    [Fact]
    public void One_of_each_kind_is_bought_and_the_balances_are_the_servers()
    {
        var player = _world.Player().Enters();

        // Gold for money, from the plus beside the balance.
        player.Taps("Lobby_Bars/Gold/Plus");
        player.Waits(Shop);
        player.Taps($"{Shop}/net.morvanta.dobrix.gold550/Buy");
        player.Taps($"{SceneNames.PurchaseSheet}/Buy");
        Takes(player, "550");

        // Chips and power dice for gold; each lot once.
        player.Taps("Lobby_Bars/Chips/Plus");
        Assert.Equal("2 500", player.Reads($"{Shop}/chips_500000/Buy"));
        player.Taps($"{Shop}/chips_11000/Buy");
        Takes(player, "11 000");
        player.Sees("Collected");
        player.Turns($"{Shop}/chips_11000", -12);
        player.Taps($"{Shop}/power_dice_10/Buy");
        Takes(player, "10");
        player.Taps($"{Shop}/power_die_free/Buy");
        Takes(player, "1");
        Assert.Equal((14_000, 420, 16), Balances(player));

        // Enough adverts open a lot that costs nothing else.
        for (var advert = 1; advert <= 3; advert++)
        {
            player.Taps($"{Shop}/power_dice_ads/Watch");
            player.Waits(SceneNames.AdvertSheet);
            player.Passes(6);
            player.Taps($"{SceneNames.AdvertSheet}/Close");
            player.Leaves(SceneNames.AdvertSheet);
            player.Passes(1);
        }
        player.Taps($"{Shop}/power_dice_ads/Buy");
        Takes(player, "1");

        // Points for the club, and new lots before their time.
        player.Turns($"{Shop}/power_dice_ads", -12);
        player.Taps($"{Shop}/vip_points_100/Buy");
        Takes(player, "100");
        player.Taps($"{Shop}/Renew");
        player.Taps($"{SceneNames.SystemMessage}/Green");
        player.Taps("Lobby_Bars/Chips/Plus");
        player.Turns($"{Shop}/vip_points_100", 40);
        player.Taps($"{Shop}/chips_11000/Buy");
        Takes(player, "11 000");
        Assert.Equal((25_000, 200, 17), Balances(player));
        player.AssertBalances();

        var reports = OpenFile.Read(Path.Combine(player.Game.Profile.Folder, "analytics.txt"));
        foreach (var report in (string[])
        [
            """screen_view {"screen_class":"Lobby","screen_name":"Shop_Main"}""",
            """revenue {"price":4990000,"currency":"USD"}""",
            """purchase_successful {"product_id":"net.morvanta.dobrix.gold550"}""",
            """purchase_lot {"product_id":"chips_11000","product_type":1,"amount":11000,"price":100}""",
        ])
            Assert.Contains(report, reports);
        Assert.DoesNotContain(player.Get<IPlayerGlobalData>().Username!, reports);
        Assert.DoesNotContain(player.Game.Run(ClientInfo.GetUserId), reports);
    }

    [Fact]
    public void Who_renews_a_shop_where_nothing_is_missing_reads_so_and_keeps_his_gold()
    {
        var player = _world.Player().Enters();
        player.Taps("Lobby_Main/FreeDie/Button");
        player.Taps($"{Shop}/power_die_free/Buy");
        Takes(player, "1");
        player.Taps($"{Shop}/Renew");
        player.Sees("Everything is still here");
        player.Taps($"{SceneNames.SystemMessage}/Green");
        player.Passes(2);
        Assert.Equal(20, player.Get<IPlayerGlobalData>().GoldBalance);

        // The lots may have come back while he was asked.
        player.Game.Run(() => player.Get<Signals>(Shop).Fire(new UpdateLotsSignal()));
        player.Sees("Everything is still here");
        player.Passes(2);
        Assert.Equal(20, player.Get<IPlayerGlobalData>().GoldBalance);
    }

    [Fact]
    public void Who_presses_Enter_twice_pays_for_new_lots_when_he_has_read_the_question()
    {
        var player = _world.Player(account: account => account with { Gold = 100 }).Enters();
        player.Taps("Lobby_Bars/Chips/Plus");
        player.Taps($"{Shop}/chips_2500/Buy");
        Takes(player, "2 500");
        player.TabsTo("Renew");
        player.Presses(Key.Enter);
        player.Passes(0.4);
        player.Presses(Key.Enter);
        player.Passes(1);
        Assert.Equal(75, player.Account.Gold);
        player.Presses(Key.Enter);
        player.Passes(1);
        Assert.Equal(55, player.Account.Gold);
    }

    [Fact]
    public void Who_lacks_gold_is_led_to_the_bank()
    {
        var player = _world.Player().Enters();
        player.Taps("Lobby_Bars/Chips/Plus");
        player.Taps($"{Shop}/chips_2500/Buy");
        player.Sees("more gold");
        player.Taps($"{SceneNames.SystemMessage}/Green");
        player.Finds($"{Shop}/net.morvanta.dobrix.gold100/Buy");
        player.Presses(Key.Escape);
        player.Waits(SceneNames.Lobby_Main);
    }

    [Fact]
    public void Who_lacks_the_gold_for_new_lots_is_led_to_the_bank_too()
    {
        var player = _world.Player().Enters();
        player.Becomes(account => account with { Gold = 30 });
        player.Taps("Lobby_Bars/Chips/Plus");
        player.Taps($"{Shop}/chips_2500/Buy");
        Takes(player, "2 500");
        player.Taps($"{Shop}/Renew");
        player.Taps($"{SceneNames.SystemMessage}/Green");
        player.Sees("more gold");
        player.Taps($"{SceneNames.SystemMessage}/Green");
        player.Finds($"{Shop}/net.morvanta.dobrix.gold100/Buy");
    }

    [Fact]
    public void Offers_come_and_go_while_the_shop_is_open_and_nobody_loses_his_place()
    {
        var player = _world.Player().Enters();
        player.Taps("Lobby_Bars/Tabs/Shop");
        player.Finds($"{Shop}/net.morvanta.dobrix.gold100/Buy");
        player.Taps("Lobby_Bars/Chips/Plus");
        player.Turns($"{Shop}/chips_11000", -12);
        player.Passes(1);
        var place = player.Finds($"{Shop}/power_dice_10/Buy");

        player.Becomes(account => account with { Level = 2 });
        player.Passes(3);
        Assert.Equal(place, player.Finds($"{Shop}/power_dice_10/Buy"));
        player.Taps($"{Shop}/Sections/Tab0");
        player.Sees("Captain’s hoard");

        player.Taps("Lobby_Bars/Chips/Plus");
        player.Passes(1);
        player.Turns($"{Shop}/chips_11000", -12);
        player.Passes(1);
        place = player.Finds($"{Shop}/power_dice_10/Buy");
        player.Passes(3 * 86_400);
        Assert.Equal(place, player.Finds($"{Shop}/power_dice_10/Buy"));
        player.Taps($"{Shop}/Sections/Tab0");
        player.Sees("No special offers");
    }

    [Fact]
    public void Free_gifts_and_the_free_die_come_back_through_the_day()
    {
        var player = _world.Player().Enters();
        player.Taps("Lobby_Main/FreeRewards/Button");
        player.Sees("Power die");
        foreach (var step in Enumerable.Range(0, 5))
        {
            player.Taps($"{Gifts}/Step{step}/Tile/Collect");
            player.Waits(SceneNames.AdvertSheet);
            player.Passes(6);
            player.Taps($"{SceneNames.AdvertSheet}/Close");
            player.Sees("Congratulations");
            player.Taps($"{SceneNames.SystemMessage}/Green");
            player.Passes(1.5);
        }
        player.Sees("New gifts in");
        Assert.Equal((3_900, 20, 6), Balances(player));
        player.Presses(Key.Escape);
        player.Leaves(Gifts);

        player.Taps("Lobby_Main/FreeDie/Button");
        player.Taps($"{Shop}/power_die_free/Buy");
        Takes(player, "1");
        player.Presses(Key.Escape);
        player.Waits(SceneNames.Lobby_Main);
        player.Sees("3h 59m");
        player.Passes(4 * 3600);
        player.SeesNoMore("3h");
        player.Taps("Lobby_Main/FreeDie/Button");
        player.Taps($"{Shop}/power_die_free/Buy");
        Takes(player, "1");
        player.Presses(Key.Escape);

        player.Passes(20 * 3600);
        player.Taps("Lobby_Main/FreeRewards/Button");
        player.Sees("Watch a short ad");
        player.Finds($"{Gifts}/Step0/Tile/Collect");
        player.AssertBalances();
    }

    [Fact]
    public void Who_has_lost_all_his_chips_is_shown_how_to_go_on()
    {
        var player = _world.Player().Enters();
        player.Becomes(account => account with { Chips = 0, Gold = 0 });
        player.Passes(2);
        player.Taps("Lobby_Main/Play");
        player.Taps($"{SceneNames.SelectGameScene}/Duel/Tables/Next");
        player.Taps($"{SceneNames.SelectGameScene}/[Table] Duel : 100/Play");
        player.Sees("more chips");
        player.Taps($"{SceneNames.SystemMessage}/Orange");
        player.Finds($"{Shop}/chips_ads/Watch");
        player.Presses(Key.Escape);
        player.Finds("Lobby_Main/FreeRewards/Button");
    }

    [Fact]
    public void The_way_to_the_shop_leads_there_from_a_result_too()
    {
        var player = _world.Player(account: account => account.OnLevel(5)).Enters(SceneNames.Game);
        player.PlaysToTheEnd();
        _world.Server.Accounts.Change(player.Id, account => account with { Chips = 0, Gold = 100 });
        player.Taps($"{SceneNames.Event_Combomania_WatchAd}/Refuse");
        player.Leaves(SceneNames.Event_Combomania_WatchAd);
        player.Taps($"{SceneNames.GameOver_DuelGame}/NewGame");
        player.Sees("more chips");
        player.Taps($"{SceneNames.SystemMessage}/Orange");
        player.Taps($"{Shop}/chips_2500/Buy");
        Takes(player, "2 500");
        player.AssertBalances();
        player.Presses(Key.Escape);
        player.Waits(SceneNames.Lobby_Main);
    }

    [Fact]
    public void Escape_closes_the_purchase_and_not_the_shop_behind_it()
    {
        var player = _world.Player().Enters();
        player.Taps("Lobby_Bars/Gold/Plus");
        player.Waits(Shop);
        player.Taps($"{Shop}/net.morvanta.dobrix.gold550/Buy");
        player.Waits(SceneNames.PurchaseSheet);
        player.Presses(Key.Escape);
        player.Leaves(SceneNames.PurchaseSheet);
        player.Passes(2);
        player.Taps($"{Shop}/net.morvanta.dobrix.gold550/Buy");
        player.Waits(SceneNames.PurchaseSheet);
    }

    [Fact]
    public void Escape_closes_the_rules_and_not_the_shop_behind_them()
    {
        var player = _world.Player().Enters();
        player.Taps("Lobby_Bars/Gold/Plus");
        player.Taps($"{Shop}/Info");
        player.Sees("Gold comes from the bank");
        player.Presses(Key.Escape);
        player.SeesNoMore("Gold comes from the bank");
        player.Taps($"{Shop}/Info");
        player.Sees("Gold comes from the bank");
    }

    [Fact]
    public void Who_comes_back_and_buys_at_once_sees_it_at_once()
    {
        var player = _world.Player().Enters();
        player.Becomes(account => account with { Gold = 500 });
        player.Dispose();
        player = _world.Player().Enters();
        player.Taps("Lobby_Bars/Chips/Plus");
        player.Taps($"{Shop}/chips_2500/Buy");
        player.Waits(Popup, atMost: 1);
    }

    private static void Takes(TestPlayer player, string amount)
    {
        player.Waits(Popup);
        player.Sees(amount);
        player.Taps($"{Popup}/Ok");
        player.Leaves(Popup);
        player.Passes(1);
    }

    private static (int Chips, int Gold, int PowerDice) Balances(TestPlayer player)
    {
        var data = player.Get<IPlayerGlobalData>();
        return (data.ChipsBalance, data.GoldBalance, data.PowerDiceBalance);
    }
}
