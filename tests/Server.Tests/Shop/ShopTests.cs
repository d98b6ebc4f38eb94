using Protocol;
using Protocol.Lobby;
using Server.Accounts;
using static Protocol.NetworkCodes;

namespace Server.Tests.Shop;

public sealed class ShopTests : IDisposable
{
    private const string Gold = "net.morvanta.dobrix.gold550";
    private const string Starter = "net.morvanta.dobrix.starter";

    private readonly TestServer _server = new();
    private readonly WebVisitor _web;
    private TestClient _client;

    public ShopTests()
    {
        _web = new WebVisitor(_server);
        _client = _server.Player();
        _server.Pass(10);
    }

    private Account Player => _server.Game.Accounts.Get(_client.Id);

    public void Dispose() => _server.Dispose();

    [Theory]
    [InlineData("chips_2500", 1000, "True -1/-1 NotActive", 975, 5500)]
    [InlineData("chips_2500", 25, "True -1/-1 NotActive", 0, 5500)]
    [InlineData("chips_2500", 24, "False -1/-1 Active", 24, 3000)]
    [InlineData("vip_30d", 1000, "True -1/-1 NotActive", 500, 4000)]
    [InlineData("vip_points_100", 100, "True -1/-1 Active", 0, 3000)]
    [InlineData("power_die_free", 0, "True -1/-1 NotActive", 0, 3000)]
    [InlineData("chips_ads", 1000, "False 0/5 WaitForAd", 1000, 3000)]
    [InlineData("nothing", 1000, "False -1/-1 NotActive", 1000, 3000)]
    public void A_lot_is_sold_to_whoever_can_pay_it(string lot, int gold, string expected, int goldLeft, int chips)
    {
        Give(gold);
        Assert.Equal(expected, Buy(lot));
        Assert.Equal((goldLeft, chips), (Player.Gold, Player.Chips));
        _server.Pass(1);
        Assert.Equal(expected.StartsWith("True", StringComparison.Ordinal) ? 1 : 0, _client.Count(Master.ShopRewards));
    }

    [Fact]
    public void Lots_come_back_once_a_day_or_for_gold_and_the_free_die_after_four_hours()
    {
        Give(1000);
        _client.Ask(Master.StoreSetup);
        Buy("power_die_free");
        Assert.Equal((false, 1000), (_client.Ask(Master.UpdateLots)!.Get<bool>(0), Player.Gold));
        Buy("chips_2500");
        Assert.StartsWith("False", Buy("chips_2500"), StringComparison.Ordinal);
        Assert.Equal("True", _client.Ask(Master.UpdateLots)!.Get<bool>(0).ToString());
        _server.Pass(2);
        Assert.Equal((955, 0, 1), (Player.Gold, StateOf("chips_2500"), StateOf("power_die_free")));

        Buy("chips_2500");
        _server.Pass(4 * 3600);
        Assert.Equal((1, 0), (StateOf("chips_2500"), StateOf("power_die_free")));
        _server.Pass(20 * 3600);
        Assert.Equal(0, StateOf("chips_2500"));

        Give(19);
        Assert.False(_client.Ask(Master.UpdateLots)!.Get<bool>(0));
    }

    [Fact]
    public void What_was_paid_is_credited_once_whatever_is_posted_how_often()
    {
        var receipt = _web.Receipt(Gold, "t1");
        Assert.Equal(receipt, _web.Receipt(Gold, "t1"));
        Assert.Null(_web.Receipt("net.morvanta.dobrix.nothing", "t2"));

        // The receipt comes three times at once, and again after the server was killed.
        Assert.All(Enumerable.Range(0, 3), _ => Assert.Equal("OK", _web.Post("t1", receipt!)));
        Assert.Equal(1, _client.Count(Master.ShopRewards));
        _server.KillAndStart();
        _client = _server.Player();
        Assert.Equal("OK", _web.Post("t1", receipt!));
        Assert.Equal((570, 50), (Player.Gold, Player.VipPoints));
        _server.Pass(10);
        // He hasn't closed it yet, so he is told once more.
        Assert.Equal(1, _client.Count(Master.ShopRewards));

        Assert.Equal("ERR Invalid signature", _web.Post("t9", receipt!));
        Assert.Equal("ERR Invalid signature", _web.Post("t1", receipt![..^1] + (receipt[^1] == 'A' ? "E" : "A")));
        Assert.Equal("ERR Invalid signature", _web.Post("t1", "nonsense"));
        Assert.Equal(570, Player.Gold);
    }

    [Fact]
    public void The_starter_offer_stands_for_three_days_from_level_two_on_and_goes_when_it_is_bought()
    {
        _client.Ask(Master.StoreSetup);
        Assert.Empty(Offers());
        _server.Game.Accounts.Change(_client.Id, player => player with { Level = 2 });
        _server.Pass(2);
        Assert.Equal(259200, Assert.Single(Offers()).Seconds);
        _server.Pass(3 * 86_400 + 2);
        Assert.Empty(Offers());

        // What was paid in the last moment still comes.
        Assert.Equal("OK", _web.Post("s", _web.Receipt(Starter, "s")!));
        Assert.Equal((23_000, 220, 25), (Player.Chips, Player.Gold, Player.PowerDice));
    }

    [Fact]
    public void An_advert_brings_its_reward_once_and_not_before_it_can_have_been_watched()
    {
        var ticket = _web.Begin("_free")!;
        Assert.Equal(400, _web.Watched("_free", ticket));
        _server.Pass(5);
        Assert.Equal(400, _web.Watched("_free", "another"));
        Assert.Equal(400, _web.Watched("_lotidchips_ads", ticket));
        Assert.All(Enumerable.Range(0, 3), _ => Assert.Equal(200, _web.Watched("_free", ticket)));
        Assert.Equal((3100, 1), (Player.Chips, Player.FreeRewardStep));

        foreach (var nonsense in new[] { "", "_", "_nothing", "_lotidchips_2500" })
            Assert.Null(_web.Begin(nonsense));
    }

    [Fact]
    public void Free_rewards_come_in_their_order_once_a_day()
    {
        Assert.All(Enumerable.Range(0, 5), _ => Assert.Equal(200, _web.Watch("_free")));
        Assert.Equal((3900, 6), (Player.Chips, Player.PowerDice));
        Assert.Null(_web.Begin("_free"));
        _server.Pass(86_401);
        Assert.Equal(200, _web.Watch("_free"));
        Assert.Equal(4000, Player.Chips);
    }

    [Fact]
    public void Enough_adverts_open_a_lot()
    {
        _client.Ask(Master.StoreSetup);
        for (var watched = 1; watched <= 3; watched++)
        {
            Assert.Equal(200, _web.Watch("_lotidpower_dice_ads"));
            var told = TableRecord.Read<LotChanged>(_client.Events.Last(one => one.Code == Master.PurchaseFromShop).Content);
            Assert.Equal(new LotChanged(true, "power_dice_ads", watched, 3, watched < 3 ? ProductState.WaitForAd : ProductState.Active), told);
        }

        Assert.Null(_web.Begin("_lotidpower_dice_ads"));
        Assert.Equal("True 3/3 NotActive", Buy("power_dice_ads"));
        Assert.Equal(6, Player.PowerDice);
    }

    private void Give(int gold) => _server.Game.Accounts.Change(_client.Id, player => player with { Gold = gold });

    private string Buy(string lot)
    {
        var (isBought, id, watched, needed, state) = TableRecord.Read<LotBought>(_client.Ask(Master.PurchaseFromShop, TableRecord.ToTable(new BuyLot(lot)))!);
        Assert.Equal(lot, id);
        return $"{isBought} {watched}/{needed} {state}";
    }

    private StoreNews Store() => TableRecord.Read<StoreNews>(_client.Events.Last(one => one.Code == Master.StoreSetup).Content);

    private int StateOf(string lot) => Store().Store.Lots.Single(one => one.ProductId == lot).State;

    private IReadOnlyList<Protocol.Settings.StoreOffer> Offers() => [.. Store().Offers.Where(offer => offer.Action == "buy")];
}
