using Components.Chest;
using Play.Chests;
using Protocol;
using Protocol.Lobby;
using Server.Accounts;

namespace Play;

/// <summary>Whatever a player is given, he sees: at each visit until he has closed it, and it is booked once.</summary>
public sealed class GiftTests : IDisposable
{
    private const string Popup = SceneNames.Popup_ShopRewards;
    private const string Opening = SceneNames.ChestOpening;

    private readonly World _world = new(options: options => options with { ComputerJoinsAfter = TimeSpan.FromSeconds(4) });

    public void Dispose() => _world.Dispose();

    [Theory]
    [InlineData("window")]
    [InlineData("server")]
    [InlineData("connection")]
    public void Gifts_that_were_not_closed_come_again_and_no_others(string lost)
    {
        var player = _world.Player().Enters();
        Gives(player, 11, 22, 33);
        player.Sees("33");
        player.Taps($"{Popup}/Ok");
        player.Sees("22");
        Loses(ref player, lost);

        // The one that was on screen stays there, if the window does.
        foreach (var amount in (string[])["22", "11"])
        {
            player.Sees(amount, atMost: 20);
            player.Taps($"{Popup}/Ok");
        }

        player.Leaves(Popup);
        for (var visit = 0; visit < 2; visit++)
        {
            player.Passes(8);
            Assert.False(player.IsSeen($"{Popup}/Ok"));
            player.AssertBalances();
            Assert.Equal(20 + 66, player.Get<IPlayerGlobalData>().GoldBalance);
            Loses(ref player, "window");
        }
    }

    /// <summary>Each click is for the next popup, which comes with its button at the same place.</summary>
    [Fact]
    public void Who_knows_what_comes_can_click_it_away_quickly()
    {
        var player = _world.Player().Enters();
        Gives(player, 11, 22);
        player.Becomes(account => account with { EndedSeasons = [13] });
        var ok = player.Finds($"{Popup}/Ok");
        for (var i = 0; i < 3; i++)
        {
            player.Clicks(ok);
            player.Passes(0.4);
        }
        player.Passes(2);
        Assert.False(player.IsSeen($"{Popup}/Ok"));
        Assert.False(player.IsSeen($"{SceneNames.Popup_LeagueReward}/Claim"));
    }

    [Theory]
    [InlineData("window")]
    [InlineData("server")]
    [InlineData("connection")]
    public void Cards_that_were_not_looked_at_come_again_and_are_booked_once(string lost)
    {
        var player = _world.Player().Enters();
        player.Becomes(account => account with { Chests = [new Chest(0, 100, "silver", 10, account.Created)], GivenChests = ["golden"] });
        player.Waits(Opening);
        var first = player.Get<ChestOpeningModel>().Prizes;
        var owned = Owned(player);
        Loses(ref player, lost);

        player.Waits(Opening, atMost: 20);
        Assert.Equal(first.Select(prize => (prize.Name, prize.Amount)), player.Get<ChestOpeningModel>().Prizes.Select(prize => (prize.Name, prize.Amount)));
        LooksThrough(player);
        Assert.Equal(owned, Owned(player));

        // One of the lobby's own slots, too.
        player.Taps("Lobby_Main/Slot0");
        player.Waits(Opening);
        owned = Owned(player);
        Loses(ref player, lost);
        player.Waits(Opening, atMost: 20);
        LooksThrough(player);
        Assert.Equal(owned, Owned(player));

        Loses(ref player, "window");
        player.Passes(8);
        Assert.False(player.IsSeen($"{Opening}/Ground"));
        player.AssertBalances();
    }

    /// <summary>From the payment until he has closed what it brought, at any moment; what he was told is what he has.</summary>
    [Theory]
    [InlineData("window")]
    [InlineData("server")]
    public void Whatever_is_killed_while_something_is_bought_it_is_seen_and_booked_once(string killed)
    {
        var player = _world.Player().Enters();
        var gold = 20;
        foreach (var moment in (double[])[0, 0.02, 0.05, 0.1, 0.2, 0.4, 0.7, 1.1, 1.6, 2.4])
        {
            player.Game.Run(() => player.Get<Signals>().Fire(new Components.Shop.PressBuySignal("net.morvanta.dobrix.gold100")));
            player.Taps($"{SceneNames.PurchaseSheet}/Buy");
            player.Passes(moment);
            Loses(ref player, killed);
            player.Waits(Popup, atMost: 30);
            player.Sees("100");
            player.Taps($"{Popup}/Ok");
            player.Leaves(Popup);
            player.Passes(2);
            player.AssertBalances();
            Assert.Equal(gold += 100, player.Get<IPlayerGlobalData>().GoldBalance);
            Assert.Empty(player.Account.ToldGifts);
        }

        Loses(ref player, "window");
        player.Passes(8);
        Assert.False(player.IsSeen($"{Popup}/Ok"));
    }

    [Fact]
    public void What_was_closed_while_nobody_could_hear_it_does_not_come_again()
    {
        var player = _world.Player().Enters();
        Gives(player, 11);
        player.Waits(Popup);
        player.Passes(1);
        _world.IsDown = true;
        _world.Breaks();
        player.Taps($"{Popup}/Ok");
        player.Leaves(Popup);
        _world.IsDown = false;
        player.Passes(20);
        Assert.False(player.IsSeen($"{Popup}/Ok"));
        Assert.Empty(player.Account.ToldGifts);
    }

    /// <summary>Also one from a server that kept only what nobody had been told of.</summary>
    [Fact]
    public void A_gift_waits_until_the_match_is_over_and_one_that_a_match_has_covered_comes_after_it()
    {
        var player = _world.Player().Enters(SceneNames.Game);
        Gives(player, 11);
        player.Passes(3);
        Assert.False(player.IsSeen($"{Popup}/Ok"));
        player.Taps("Game/Leave");
        player.Taps("Game_Leave_Popup/Leave");
        player.Waits(Popup, atMost: 30);

        // Something takes the popup from the screen: nobody has closed it.
        player.Game.Run(() => player.Get<SceneTransitionController>().SetActiveScenes(SceneNames.SelectGameScene));
        player.Leaves(Popup);
        player.Passes(2);
        Assert.Single(player.Account.ToldGifts);
        Loses(ref player, "window");
        player.Waits(Popup, atMost: 20);
        player.Taps($"{Popup}/Ok");
        player.Leaves(Popup);
        player.Passes(1);
        Assert.Empty(player.Account.ToldGifts);
    }

    /// <summary>Both have waited for him.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void What_he_was_given_does_not_lie_over_what_he_is_about_to_collect(bool isChest)
    {
        var player = _world.Player(account: account => account with
        {
            Level = 2,
            GivenChests = isChest ? ["wooden"] : [],
            Untold = isChest ? [] : [new ShopRewards(true, [new PurchasedItem("rewards/Gold", "rewards/Gold", 11, RewardType.Gold)], [])],
        }).Enters();
        player.Waits(SceneNames.Popup_LevelUp);
        player.Passes(6);
        player.Taps("LevelUp_Popup/Collect");
        player.Waits(isChest ? Opening : Popup);
    }

    /// <summary>A new level, a tournament's end, a chest and a gift wait for him at once, and something takes him from the first of them.</summary>
    [Theory]
    [InlineData("nothing")]
    [InlineData("logout")]
    [InlineData("language")]
    [InlineData("connection")]
    [InlineData("server")]
    [InlineData("match")]
    public void Whatever_comes_between_he_sees_all_that_waits_for_him_one_after_the_other(string interruption)
    {
        var friend = _world.Player("friend").Enters();
        var player = _world.Player(account: account => account with
        {
            Level = 2,
            GivenChests = ["wooden"],
            EndedTournaments = [new TournamentOver("cup", 1, 900, [], [new Prize(RewardType.Gold, 10)])],
            Untold = [new ShopRewards(true, [new PurchasedItem("rewards/Gold", "rewards/Gold", 11, RewardType.Gold)], [])],
        }).Enters();
        player.Waits(SceneNames.Popup_LevelUp);
        player.Passes(6);
        switch (interruption)
        {
            case "logout":
                player.Game.Run(() => player.Get<Signals>().Fire<LogoutSignal>());
                player.Taps("Menu_Logo/Guest");
                break;
            case "language":
                player.Game.Run(() => player.Get<Components.LoginScreen.MoveToLoginScreenAfterLanguageSetCommand>().Run());
                player.Taps("Menu_Logo/Guest");
                break;
            case "connection":
                _world.IsDown = true;
                _world.Breaks();
                player.Waits(SceneNames.LoginScreen, atMost: 20);
                _world.IsDown = false;
                break;
            case "server":
                _world.RestartsServer();
                player.Passes(1);
                break;
            case "match":
                _world.Server.Accounts.ChangeBoth(player.Id, friend.Id, (one, id) => one with { Friends = one.Friends.With(id) });
                friend.Taps("Lobby_Main/Friends/Button");
                friend.Taps("Friends/People/Content/Friends/Sheet/Person/Act");
                friend.Taps("SelectBet_Popup/Bet100/Choose");
                player.Taps("GameInvitation/Accept");
                player.Waits(SceneNames.Game, atMost: 40);
                friend.Dispose();
                player.Passes(31);
                player.Taps("Game/Leave");
                player.Taps("Game_Leave_Popup/Leave");
                break;
        }

        var level = "LevelUp_Popup/Collect";
        var tournament = $"{SceneNames.Popup_TournamentReward}/Claim";
        Assert.Equal([Opening, level, $"{Popup}/Ok", tournament], Sees(player, level, tournament).Order());
        player.AssertBalances();
        player.Finds("Lobby_Main/Play");
    }

    [Fact]
    public void Over_the_settings_lie_chests_and_gifts_and_no_news()
    {
        var player = _world.Player().Enters();
        player.Taps("Lobby_Bars/TopBar/Settings");
        player.Finds("Lobby_Bars/Login");
        player.Becomes(account => account with
        {
            Level = 2,
            GivenChests = ["wooden"],
            Untold = [new ShopRewards(true, [new PurchasedItem("rewards/Gold", "rewards/Gold", 11, RewardType.Gold)], [])],
        });
        Assert.Equal([Opening, $"{Popup}/Ok"], Sees(player, "LevelUp_Popup/Collect"));
        player.Finds("Lobby_Bars/Login");
        player.Presses(Key.Escape);
        player.Taps("LevelUp_Popup/Collect");
        player.Finds("Lobby_Main/Play");
    }

    /// <summary>It has shown itself while a chest waited for him, and what he buys there comes as soon as it is gone.</summary>
    [Fact]
    public void Whoever_buys_an_offer_that_has_shown_itself_sees_a_chest_that_has_waited_and_then_what_he_has_bought()
    {
        _world.FeaturesOffers = true;
        var player = _world.Player(account: account => account.OnLevel(2) with { GivenChests = ["wooden"] }).Enters();
        player.Waits(SceneNames.Popup_LobbyBanners);
        player.Passes(6);
        player.Taps($"{SceneNames.Popup_LobbyBanners}/Buy");
        player.Taps($"{SceneNames.PurchaseSheet}/Buy");
        player.Waits(Opening, atMost: 4);
        Assert.False(player.IsSeen($"{Popup}/Ok"));
        LooksThrough(player);
        player.Taps($"{Popup}/Ok");
        player.Leaves(Popup);
        player.Passes(1);
        player.AssertBalances();
        player.Finds("Lobby_Main/Play");
    }

    [Fact]
    public void Chests_that_wait_when_the_connection_is_lost_open_in_the_lobby_and_not_over_the_login_screen()
    {
        var player = _world.Player(account: account => account with { Level = 2, GivenChests = ["wooden", "silver"] }).Enters();
        player.Waits(SceneNames.Popup_LevelUp);
        player.Passes(6);
        _world.IsDown = true;
        _world.Breaks();
        player.Waits(SceneNames.LoginScreen, atMost: 20);
        player.Passes(2);
        Assert.False(player.Get<SceneTransitionController>().IsInSight(Opening));

        _world.IsDown = false;
        player.Waits(Opening, atMost: 20);
        player.LooksThroughChest();
        LooksThrough(player);
        player.Taps("LevelUp_Popup/Collect");
        player.Passes(8);
        Assert.False(player.Get<SceneTransitionController>().IsInSight(Opening));
        Assert.Empty(player.Account.OpenedChests);
    }

    /// <summary>The screen needs two answers, and the line is slow.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void What_comes_while_an_events_screen_is_awaited_does_not_lie_below_it(bool isChest)
    {
        const string pier = SceneNames.Event_EndlessRewards;
        var player = _world.Player(account: account => account.OnLevel(4)).Enters();
        player.Taps("Lobby_Bars/Tabs/EventsHub");
        player.Finds("EventsHub/EndlessRewards/Enter");
        _world.IsSilent = true;
        player.Taps("EventsHub/EndlessRewards/Enter");
        if (isChest)
            _world.Server.Accounts.Change(player.Id, account => account with { GivenChests = ["wooden"] });
        else
            Gives(player, 11);
        player.Passes(1.5);
        _world.IsSilent = false;
        player.Passes(World.Step);
        _world.IsSilent = true;
        player.Waits(isChest ? Opening : Popup, atMost: 2);
        _world.IsSilent = false;
        player.Passes(1);
        if (isChest)
            LooksThrough(player);
        else
            player.Taps($"{Popup}/Ok");
        player.Finds($"{pier}/Card[0]/Take");
    }

    [Fact]
    public void What_waits_for_one_player_is_not_shown_to_the_next()
    {
        var player = _world.Player(account: account => account with
        {
            Level = 2,
            GivenChests = ["wooden"],
            Untold = [new ShopRewards(true, [new PurchasedItem("rewards/Gold", "rewards/Gold", 11, RewardType.Gold)], [])],
        }).Enters();
        player.Waits(SceneNames.Popup_LevelUp);
        player.Passes(6);
        player.Game.Run(() => player.Get<Signals>().Fire<LogoutSignal>());
        player.SignsIn();
        Assert.Empty(Sees(player));
    }

    /// <summary>The table he has chosen is laid already, so the game has a part in it.</summary>
    [Fact]
    public void Whatever_is_pressed_beside_a_gift_does_nothing_to_the_tables_below()
    {
        var player = _world.Player().Enters();
        player.Taps("Lobby_Main/Play");
        player.Waits(SceneNames.SelectGameScene);
        player.Passes(2);
        foreach (var frames in (int[])[0, 3, 9, 14, 40])
        {
            Gives(player, 11);
            for (var i = 0; i < 60 && !player.IsSeen($"{Popup}/Ok"); i++)
                player.Passes(World.Step);
            player.Passes(frames * World.Step);
            var beside = new System.Numerics.Vector2(20, 700);
            player.Game.Input.PointerDown(beside);
            player.Game.Input.PointerUp(beside);
            player.Passes(1);
            Assert.True(player.Get<SceneTransitionController>().Stays(SceneNames.SelectGameScene));
            if (player.IsSeen($"{Popup}/Ok"))
                player.Presses(Key.Escape);
            player.Leaves(Popup);
            player.Passes(1);
            Assert.True(player.Get<SceneTransitionController>().Stays(SceneNames.SelectGameScene));
        }

        player.Presses(Key.Escape);
        player.Finds("Lobby_Main/Play");
    }

    /// <summary>He closes whatever lies there for a minute.</summary>
    private static List<string> Sees(TestPlayer player, params string[] buttons)
    {
        var seen = new List<string>();
        for (var end = player.Now + 60; player.Now < end; player.Passes(0.25))
        {
            if (player.CanTap($"{Opening}/Ground"))
            {
                LooksThrough(player);
                seen.Add(Opening);
            }
            else if (buttons.Append($"{Popup}/Ok").FirstOrDefault(player.CanTap) is { } button)
            {
                player.Taps(button);
                player.Passes(1);
                seen.Add(button);
            }
        }

        return seen;
    }

    private static void LooksThrough(TestPlayer player)
    {
        player.LooksThroughChest();
        player.Leaves(Opening);
        player.Passes(2);
    }

    private static (int Chips, int Gold, int PowerDice, int Parts) Owned(TestPlayer player)
    {
        var account = player.Account;
        return (account.Chips, account.Gold, account.PowerDice, account.Collection.Parts.Values.Sum());
    }

    /// <summary>Gifts of so much gold each.</summary>
    private void Gives(TestPlayer player, params int[] amounts) =>
        _world.Server.Accounts.Change(player.Id, account => account with
        {
            Gold = account.Gold + amounts.Sum(),
            Untold = [.. amounts.Select(amount => new ShopRewards(true, [new PurchasedItem("rewards/Gold", "rewards/Gold", amount, RewardType.Gold)], []))],
        });

    private void Loses(ref TestPlayer player, string what)
    {
        switch (what)
        {
            case "window":
                player.Dispose();
                player = _world.Player().Enters();
                break;
            case "server":
                _world.RestartsServer();
                break;
            default:
                _world.Breaks();
                break;
        }
    }
}
