using Components.Chest;
using Components.ShopRewards;
using Protocol;
using Protocol.Lobby;
using Protocol.Messages;
using Rewards = Protocol.Lobby.ShopRewards;

namespace Client.Tests.Components.ShopRewards;

public sealed class ShopRewardsPopupTests
{
    private const string Popup = SceneNames.Popup_ShopRewards;

    [Fact]
    public void Everything_is_shown_once_the_newest_first_and_the_screen_below_is_awake_again_afterwards()
    {
        using var client = new WholeClient();
        client.Run(() => client.Director.LoadAndActivate(SceneNames.Lobby_Main));
        client.Passes(1);
        var contexts = client.Get<IContextManager>(SceneNames.Root);

        client.Hears(Given(10));
        client.Hears(ServerEvent.Of(new Rewards(false, [], [])));
        client.Hears(Given(20));
        client.Passes(2);
        Assert.Equal("20", Amount(client));
        Assert.False(contexts.IsActive(ExecutionContext.Lobby));

        // Another one comes while the first is looked at.
        client.Hears(Given(30));
        client.Taps(Popup, "Ok");
        client.Passes(2);
        Assert.Equal("30", Amount(client));
        client.Presses(Key.Escape);
        client.Passes(2);
        Assert.Equal("10", Amount(client));
        client.Taps(Popup, "Back");
        client.Passes(2);
        Assert.False(client.Sees(Popup));
        Assert.Equal(ExecutionContext.Lobby, contexts.TopContext);
    }

    [Fact]
    public void A_server_that_gives_without_end_does_not_fill_the_memory()
    {
        using var client = new WholeClient();
        for (var i = 0; i < 2 * ToldGifts.Most; i++)
        {
            client.Hears(Given(i));
            client.Hears(ServerEvent.Of(new ChestGiven(true, "wooden", [])));
        }
        Assert.Equal(ToldGifts.Most, client.Get<UnifiedRewardsResponsesStackModel>(SceneNames.Root).Count);
        var chests = 0;
        for (var opening = client.Get<ChestOpeningModel>(SceneNames.Root); client.Game.Run(opening.ShowNext);)
            chests++;
        Assert.Equal(ToldGifts.Most, chests);
    }

    [Fact]
    public void It_waits_for_the_way_to_the_lobby_and_while_a_feature_shows_screens_of_its_own()
    {
        using var client = new WholeClient();
        client.Hears(Given(10));
        client.Passes(3);
        Assert.False(client.Sees(Popup));
        Assert.True(client.Get<IContextManager>(SceneNames.Root).IsActive(ExecutionContext.LoginScreen));

        var stack = client.Get<UnifiedRewardsResponsesStackModel>(SceneNames.Root);
        stack.AutoShowSuppressed = true;
        client.Run(() => client.Director.LoadAndActivate(SceneNames.Lobby_Main));
        client.Passes(3);
        Assert.False(client.Sees(Popup));
        stack.AutoShowSuppressed = false;
        client.Passes(2);
        Assert.Equal("10", Amount(client));
    }

    [Theory, ClassData(typeof(AllLanguages))]
    public void A_membership_says_that_it_lasts_for_days(Language language)
    {
        using var client = new WholeClient();
        client.Run(() => client.Game.Terms.Language.Value = language);
        client.Run(() => client.Director.LoadAndActivate(SceneNames.Lobby_Main));
        client.Passes(1);
        client.Hears(ServerEvent.Of(new Rewards(true, [new PurchasedItem("rewards/Vip", "rewards/Vip", 30, RewardType.Vip)], [])));
        client.Passes(2);
        Assert.Matches(@"^30 \p{L}{3,}$", Amount(client));
        Assert.Equal(1, client.Run(() => client.Find(Popup, "Item0/Amount").Need<Label>().Shrunk));
    }

    private static ServerEvent Given(int gold) => ServerEvent.Of(new Rewards(true, [new PurchasedItem("rewards/Gold", "rewards/Gold", gold, RewardType.Gold)], []));

    private static string Amount(WholeClient client) => client.Find(Popup, "Item0/Amount").Need<Label>().Text;
}
