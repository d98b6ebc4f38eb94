using Components.Shop;

namespace Play;

/// <summary>Buying in the store, and whatever can come between paying and getting.</summary>
public sealed class PurchaseTests : IDisposable
{
    private const string Sheet = SceneNames.PurchaseSheet;
    private const string Popup = SceneNames.Popup_ShopRewards;
    private const string Gold = "net.morvanta.dobrix.gold550";

    private readonly World _world = new();

    public void Dispose() => _world.Dispose();

    [Fact]
    public void What_is_bought_is_shown_and_is_there()
    {
        var player = _world.Player().Enters();
        var bought = Buys(player, Gold);
        player.Sees("Test purchase");
        player.Sees("$4.99");
        player.Taps($"{Sheet}/Buy");
        player.Waits(Popup);
        player.Sees("550");
        Assert.True(bought.Result);
        player.Taps($"{Popup}/Ok");
        player.Leaves(Popup);
        player.Passes(2);
        Assert.Equal(570, player.Get<IPlayerGlobalData>().GoldBalance);
        player.AssertBalances();
    }

    [Fact]
    public void Settings_that_are_closed_while_the_purchase_goes_are_not_there_again()
    {
        var player = _world.Player().Enters();
        player.Taps("Lobby_Bars/Settings");
        player.Passes(1);
        Buys(player, Gold);
        player.Taps($"{Sheet}/Buy");
        player.Waits(Popup);
        player.Taps($"{Popup}/Ok");
        player.Taps("Lobby_Bars/SettingsPanel/Back");
        player.Leaves(Popup);
        player.Passes(2);
        Assert.Equal([Core.ExecutionContext.Lobby], player.Get<IContextManager>().ActiveContexts);
    }

    [Fact]
    public void Whoever_changes_his_mind_pays_nothing_and_can_buy_later()
    {
        var player = _world.Player().Enters();
        foreach (var way in (Action[])[() => player.Taps($"{Sheet}/Cancel"), () => player.Presses(Key.Escape)])
        {
            var bought = Buys(player, Gold);
            player.Waits(Sheet);
            way();
            player.Leaves(Sheet);
            Assert.False(bought.Result);
        }
        player.Passes(20);
        Assert.Equal(20, player.Get<IPlayerGlobalData>().GoldBalance);
        Buys(player, Gold);
        player.Waits(Sheet);
    }

    /// <summary>Its news may take the place of the message that lets him try again.</summary>
    [Fact]
    public void Who_pays_while_the_server_goes_finds_back_to_it()
    {
        var player = _world.Player().Enters();
        player.Game.Run(() => player.Get<Signals>().Fire(new PressBuySignal(Gold)));
        player.Finds($"{Sheet}/Buy");
        _world.IsDown = true;
        _world.Breaks();
        _world.Trouble = ServerTrouble.CannotWrite;
        player.Passes(5);
        player.Taps($"{Sheet}/Buy");
        player.Sees("Your purchase is safe", atMost: 20);
        (_world.IsDown, _world.Trouble) = (false, ServerTrouble.None);
        player.Taps("System_Message/Green");
        player.Waits(SceneNames.Lobby_Main, atMost: 60);
    }

    [Theory]
    [InlineData(PurchaseOutcome.Failure, Gold, "You paid nothing")]
    [InlineData(PurchaseOutcome.Unavailable, Gold, "can’t be reached")]
    [InlineData(PurchaseOutcome.Asked, "unknown", "can’t be reached")]
    public void A_purchase_that_fails_says_so(PurchaseOutcome outcome, string product, string message)
    {
        _world.Purchases = outcome;
        var player = _world.Player().Enters();
        var bought = Buys(player, product);
        player.Sees(message);
        Assert.False(bought.Result);
    }

    /// <summary>Everything sent is lost, or the server can't be reached, or dies, from some moment after the payment on; then the game is closed.</summary>
    [Theory]
    [InlineData(0.0, "silent")]
    [InlineData(0.0, "down")]
    [InlineData(0.02, "silent")]
    [InlineData(0.04, "down")]
    [InlineData(0.06, "silent")]
    [InlineData(0.1, "restart")]
    [InlineData(0.3, "silent")]
    [InlineData(1.0, "restart")]
    public void What_was_paid_comes_exactly_once_however_it_was_cut_off(double moment, string trouble)
    {
        var player = _world.Player().Enters();
        Buys(player, Gold);
        player.Waits(Sheet);
        player.Passes(0.5);
        if (moment == 0)
            Begins(trouble);
        player.Taps($"{Sheet}/Buy");
        if (moment > 0)
        {
            player.Passes(moment);
            Begins(trouble);
        }
        if (trouble == "silent" && moment == 0)
            player.Sees("Your purchase is safe", atMost: 15);
        player.Dispose();
        (_world.IsDown, _world.IsSilent) = (false, false);

        for (var start = 0; start < 2; start++)
        {
            player = _world.Player().Enters();
            player.Passes(20);
            Assert.Equal(570, player.Get<IPlayerGlobalData>().GoldBalance);
            player.AssertBalances();
            player.Dispose();
        }
    }

    [Fact]
    public void What_one_account_has_paid_for_is_not_given_to_another()
    {
        var player = _world.Player().Enters();
        Buys(player, Gold);
        player.Waits(Sheet);
        player.Passes(0.5);
        _world.IsDown = true;
        player.Taps($"{Sheet}/Buy");
        player.Passes(2);
        player.Dispose();
        _world.IsDown = false;

        player = _world.Player();
        player.Taps("Menu_Logo/VK");
        player.Taps("SignIn_Popup/SignIn");
        player.Waits(SceneNames.Lobby_Main);
        player.Passes(10);
        Assert.Equal(20, player.Get<IPlayerGlobalData>().GoldBalance);
        player.Taps("Lobby_Bars/TopBar/Settings");
        player.Taps("Lobby_Bars/Login");
        player.Taps("Menu_Logo/Guest");
        player.Waits(Popup, atMost: 20);
        player.Sees("550");
    }

    private static Task<bool> Buys(TestPlayer player, string product) =>
        player.Game.Run(() => player.Get<IBuyProductCommand>().Execute(product, CancellationToken.None));

    private void Begins(string trouble)
    {
        if (trouble == "restart")
            _world.RestartsServer();
        else
            (_world.IsDown, _world.IsSilent) = (trouble == "down", trouble == "silent");
    }
}
