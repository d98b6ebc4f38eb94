using Components.Banners;
using Components.Shop;

namespace Play.Lobby;

/// <summary>Offers in the lobby: small in the carousel, and large over it.</summary>
public sealed class BannerTests : IDisposable
{
    private const string Large = SceneNames.Popup_LobbyBanners;
    private const string Small = "Lobby_Main/starter_s";
    private const string Carousel = "Lobby_Main/Banners";

    private readonly World _world = new();

    public void Dispose() => _world.Dispose();

    [Fact]
    public void An_offer_in_the_lobby_is_looked_at_and_bought()
    {
        var player = _world.Player(account: account => account.OnLevel(2)).Enters();
        player.Sees("Captain’s hoard");
        player.Taps(Small);
        player.Waits(Large);
        player.Sees("$1.99");
        player.Presses(Key.Escape);
        player.Leaves(Large);
        player.Passes(0.1);
        Assert.Equal([Core.ExecutionContext.Lobby], player.Get<IContextManager>().ActiveContexts);

        player.Taps(Small);
        player.Taps($"{Large}/Buy");
        player.Taps($"{SceneNames.PurchaseSheet}/Cancel");
        player.Taps($"{Large}/Buy");
        player.Taps($"{SceneNames.PurchaseSheet}/Buy");
        player.Waits(SceneNames.Popup_ShopRewards);
        Assert.False(player.IsSeen($"{Large}/Buy"));
        player.Taps($"{SceneNames.Popup_ShopRewards}/Ok");
        player.Leaves(SceneNames.Popup_ShopRewards);
        player.SeesNoMore("Captain’s hoard");
        Assert.Equal([Core.ExecutionContext.Lobby], player.Get<IContextManager>().ActiveContexts);
        Assert.Equal(23_000, player.Get<IPlayerGlobalData>().ChipsBalance);
        player.AssertBalances();
        player.Taps("Lobby_Main/Play");
        player.Waits(SceneNames.SelectGameScene);
    }

    [Fact]
    public void Banners_take_turns_while_somebody_is_there_and_open_what_they_show()
    {
        var player = _world.Player(account: account => account.OnLevel(2)).Enters();
        player.Sees("Captain’s hoard");
        foreach (var title in (string[])["Piggy Bank", "Captain’s hoard", "Piggy Bank"])
            for (var left = 60; !player.Texts().Contains(title); left--)
            {
                Assert.True(left > 0, title);
                player.Presses(Key.R);
                player.Passes(1);
            }
        player.Drags(Carousel, 400, 0);
        player.SeesNoMore("Piggy Bank");
        Assert.True(player.IsSeen("Lobby_Main/Play"));
        player.Drags(Carousel, -400, 0);
        player.Sees("Piggy Bank");
        player.Taps("Lobby_Main/lobby_piggy");
        player.Waits(SceneNames.Event_Popup_PiggyBank);
        player.Waits(SceneNames.Event_Popup_PiggyBank_Info);
        player.Presses(Key.Escape);
        player.Leaves(SceneNames.Event_Popup_PiggyBank_Info);
        player.Presses(Key.Escape);
        player.Leaves(SceneNames.Event_Popup_PiggyBank);

        // Nobody is there: the screen rests.
        player.Passes(60);
        var banner = player.Controls().Single(control => control.Contains("/Banners/"));
        player.Passes(30);
        Assert.Contains(banner, player.Controls());
    }

    [Fact]
    public void An_offer_shows_itself_at_its_time_and_holds_nothing_up_when_it_cannot()
    {
        _world.FeaturesOffers = true;
        var player = _world.Player(account: account => account.OnLevel(2)).Enters();
        player.Waits(Large);
        player.Taps($"{Large}/Close");
        player.Leaves(Large);
        player.Passes(2.9 * 3600);
        Assert.False(player.IsSeen($"{Large}/Buy"));
        player.Passes(0.2 * 3600);
        player.Waits(Large);
        player.Presses(Key.Escape);
        player.Leaves(Large);

        // Its picture can't be had this time.
        player.Game.Run(() =>
        {
            var shop = player.Get<ShopModel>();
            var offer = shop.Categories.SelectMany(category => category.Items).First(item => item.ShowInLobby);
            player.Get<LargeBanner>().Show(new ShopItem(player.Game.Clock) { ProductId = offer.ProductId, Type = ItemType.Offer, Preview = "Offers/none" }, CancellationToken.None).Detach();
        });
        player.Passes(12);
        player.TurnsTo(Small);
        player.Taps(Small);
        player.Waits(Large);
    }

    [Fact]
    public void An_offer_that_ends_while_the_store_asks_is_gone_when_the_player_declines()
    {
        var player = _world.Player(account: account => account.OnLevel(2) with { Shopping = account.Shopping with { StarterUntil = _world.Today.AddSeconds(60) } }).Enters();
        player.TurnsTo(Small);
        player.Taps(Small);
        player.Taps($"{Large}/Buy");
        player.Waits(SceneNames.PurchaseSheet);
        player.Passes(60);
        player.Taps($"{SceneNames.PurchaseSheet}/Cancel");
        player.Leaves(Large);
    }

    [Fact]
    public void What_an_offer_has_brought_is_shown_before_the_lobbys_next_popup()
    {
        _world.FeaturesOffers = true;
        var player = _world.Player(account: account => account.OnLevel(2) with { Duels = account.Duels with { Games = 12 } }).Enters();
        player.Taps($"{Large}/Buy");
        player.Taps($"{SceneNames.PurchaseSheet}/Buy");
        player.Waits(SceneNames.Popup_ShopRewards);
        player.Passes(2);
        Assert.False(player.Get<SceneTransitionController>().IsInSight(SceneNames.Popup_RateUs));
        player.Taps($"{SceneNames.Popup_ShopRewards}/Ok");
        player.Waits(SceneNames.Popup_RateUs);
    }

    [Fact]
    public void An_offer_waits_until_the_cards_of_the_league_were_seen()
    {
        _world.FeaturesOffers = true;
        var player = _world.Player(account: account => account.OnLevel(2) with { EndedSeasons = [25] }).Enters();
        player.Taps($"{SceneNames.Popup_LeagueReward}/Claim");
        player.Waits(SceneNames.Popup_ShopRewards);
        player.Passes(4);
        Assert.False(player.IsSeen($"{Large}/Close"));
        player.Taps($"{SceneNames.Popup_ShopRewards}/Ok");
        player.Taps($"{Large}/Close");
        player.Finds("Lobby_Main/Play");
    }

    [Fact]
    public void A_banner_pressed_in_the_same_moment_as_a_tab_opens_nothing_over_its_screen()
    {
        var player = _world.Player(account: account => account.OnLevel(2)).Enters();
        player.TurnsTo("Lobby_Main/lobby_piggy");
        foreach (var pixel in new[] { player.Finds("Lobby_Bars/Shop"), player.Finds("Lobby_Main/lobby_piggy") })
        {
            player.Game.Input.PointerMove(pixel);
            player.Game.Input.PointerDown(pixel);
            player.Game.Input.PointerUp(pixel);
        }
        player.Waits(SceneNames.Shop_Main);
        player.Passes(2);
        Assert.False(player.Get<SceneTransitionController>().IsInSight(SceneNames.Event_Popup_PiggyBank));
        Assert.Equal([Core.ExecutionContext.Shop], player.Get<IContextManager>().ActiveContexts);
    }
}
