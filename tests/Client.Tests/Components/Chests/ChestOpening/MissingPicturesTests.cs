using Client.Tests.Components.Common;
using Components.Chest;
using Components.Collection;
using Components.Common;
using Protocol;
using Protocol.Lobby;
using Protocol.Messages;

namespace Client.Tests.Components.ChestOpening;

/// <summary>The server has no picture of anything, or never sends it.</summary>
public sealed class MissingPicturesTests
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_chest_opens_all_the_same(bool isSilent)
    {
        using var client = Comes(isSilent);
        var opening = client.Get<ChestOpeningModel>();
        client.Hears(ServerEvent.Of(new ChestGiven(true, "royal", ChestPrize.ToTables(
            [new CurrencyPrize("Chips", 1500), new PartsPrize("Collection", "cp/cup_06", "Cup/cup_06", 4, RewardType.Chips, 0, false, "epic")]))));
        client.Passes(7);
        Assert.Equal(ChestOpeningState.WaitingForTap, opening.ChestOpeningState.Value);
        for (var i = 0; i < 20 && opening.IsShown; i++)
        {
            client.Taps(SceneNames.ChestOpening, "Ground");
            client.Passes(0.5);
        }
        Assert.False(opening.IsShown);
        client.Taps(SceneNames.Lobby_Main, "Play");
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_cup_is_seen_and_chosen_all_the_same(bool isSilent)
    {
        using var client = Comes(isSilent);
        client.Run(() => client.Director.LoadAndActivate(SceneNames.Collection));
        client.Passes(1);
        client.Run(() => client.Get<HandleCollectionInfoCommand>().Hear(new CollectionList(
            [new CollectionEntry(206, "cp/cup_06", 3, 0, "Cup/cup_06", "CupModel/cup_06", 80, 80, false, RewardType.PowerDice, 10, true, "epic")])));
        client.Passes(1);
        client.Taps(SceneNames.Collection, "Item0");
        client.Passes(6);
        Assert.False(client.Find(SceneNames.Collection_Preview, "Stage/Loader").Active);
        if (!isSilent)
            Assert.Same(client.Game.Pictures["icons/gift"], client.Find(SceneNames.Collection_Preview, "Stage/Picture").Below<Image>().First().Sprite);
        client.Taps(SceneNames.Collection_Preview, "Select");
    }

    private static WholeClient Comes(bool isSilent)
    {
        var client = new WholeClient(new TestWeb { IsSlow = isSilent });
        client.Run(() =>
        {
            client.Game.Catalogue.Address = TestWeb.Address;
            client.Get<ApplicationState>().DidSetRemoteAssets = true;
            client.Director.Deactivate(SceneNames.LoginScreen, false);
            client.Director.LoadAndActivate(SceneNames.Lobby_Main);
        });
        client.Passes(1);
        return client;
    }
}
