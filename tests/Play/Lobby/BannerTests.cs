using Components.Banners;
using Components.Shop;
using Server.Accounts;

namespace Play.Lobby;

/// <summary>Offers in the lobby: small in the carousel, and large over it.</summary>
public sealed class BannerTests : IDisposable
{
    private const string Large = SceneNames.Popup_LobbyBanners;
    private const string Small = "Lobby_Main/LobbyBanner";

    private readonly World _world = new();

    public void Dispose() => _world.Dispose();

    [Fact]
    public void An_offer_in_the_lobby_is_looked_at_and_bought()
    {
        var player = Comes(level: 2);
        player.Sees("Captain’s hoard");
        player.Taps(Small);
        player.Waits(Large);
        player.Sees("$1.99");
        player.Presses(Key.Escape);
        player.Leaves(Large);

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
        Assert.Equal(23_000, player.Get<IPlayerGlobalData>().ChipsBalance);
        player.AssertBalances();
        player.Taps("Lobby_Main/Play");
        player.Waits(SceneNames.SelectGameScene);
    }

    [Fact]
    public void Banners_take_turns_while_somebody_is_there()
    {
        var player = Comes(level: 2);
        var (presses, left) = (0, new Live<int>(3600));
        player.Game.Run(() => player.Get<LobbyBanners>().Events.Add(new SmallBanner("event/lobby_derby", "events/derby_name", left, () => presses++)));
        foreach (var title in (string[])["Captain’s hoard", "Harbour Derby", "Captain’s hoard", "Harbour Derby"])
        {
            player.Presses(Key.R);
            player.Sees(title, atMost: 7);
            player.Passes(1);
            Assert.Single(player.Texts(), text => text is "Captain’s hoard" or "Harbour Derby");
        }
        player.Taps(Small);
        Assert.Equal(1, presses);
        player.Drags(Small, 500, 0);
        player.Sees("Captain’s hoard");
        Assert.Equal(1, presses);

        player.Game.Run(() => player.Get<LobbyBanners>().Events.Clear());
        player.Passes(12);
        player.Sees("Captain’s hoard");
    }

    [Fact]
    public void An_offer_shows_itself_at_its_time_and_holds_nothing_up_when_it_cannot()
    {
        _world.FeaturesOffers = true;
        var player = Comes(level: 2);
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
        player.Taps(Small);
        player.Waits(Large);
    }

    private TestPlayer Comes(int level)
    {
        var player = _world.Player("player");
        player.Waits(SceneNames.Lobby_Main);
        _world.Server.Accounts.Change(player.Get<IPlayerGlobalData>().PlayerId, account => account with { Level = level, RewardedLevel = level });
        player.Passes(3);
        return player;
    }
}
