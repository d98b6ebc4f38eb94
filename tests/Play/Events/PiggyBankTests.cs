using Server.Accounts;

namespace Play.Events;

/// <summary>The piggy bank from the first turn to the last die, and the tab on which all events stand.</summary>
public sealed class PiggyBankTests : IDisposable
{
    private const string Hub = SceneNames.EventsHub;
    private const string Pig = SceneNames.Event_Popup_PiggyBank;
    private const string Info = SceneNames.Event_Popup_PiggyBank_Info;
    private const string Gift = SceneNames.Popup_ShopRewards;

    private readonly World _world = new(options: options => options with { EventLength = TimeSpan.FromHours(2) });

    public void Dispose() => _world.Dispose();

    [Fact]
    public void Turns_fill_the_pig_and_whoever_breaks_it_gets_all_that_was_in_it()
    {
        var player = _world.Player().Enters(SceneNames.Game);
        player.PlaysToTheEnd();
        player.Taps($"{SceneNames.GameOver_DuelGame}/Continue");
        player.Waits(SceneNames.Lobby_Main);

        // Ten turns have brought the first die.
        player.Taps("Lobby_Bars/Tabs/EventsHub");
        player.Taps($"{Hub}/PiggyBank/Enter");
        player.Sees("Got it");
        player.Taps($"{Info}/GotIt");
        player.Leaves(Info);
        player.Passes(2);
        Assert.Equal("1", player.Reads($"{Pig}/Counter/Count"));
        Assert.False(player.CanTap($"{Pig}/Break"));
        player.Presses(Key.Escape);
        player.Leaves(Pig);
        player.Finds($"{Hub}/PiggyBank/Enter");

        // Weeks of play later, and after the server was killed.
        player.Becomes(account => Saves(account, dice: 24));
        _world.RestartsServer();
        player.Passes(15);
        player.Taps("Lobby_Bars/Tabs/EventsHub");
        player.Taps($"{Hub}/PiggyBank/Enter");
        player.Passes(2);
        player.Taps($"{Pig}/Break");
        player.Taps($"{SceneNames.PurchaseSheet}/Buy");
        player.Waits(Gift);
        player.Sees("24");
        player.Taps($"{Gift}/Ok");
        player.Leaves(Pig);
        player.Passes(2);
        Assert.Equal(29, player.Get<IPlayerGlobalData>().PowerDiceBalance);
        player.AssertBalances();

        // It stays broken until the event begins anew.
        player.Taps($"{Hub}/PiggyBank/Enter");
        player.Sees("is open");
        player.Passes(0.5);
        player.Presses(Key.Escape);
        player.Leaves(Pig);
        player.Passes(2 * 3600);
        player.Taps($"{Hub}/PiggyBank/Enter");
        player.Sees("for every 10 turns");
    }

    [Fact]
    public void Who_changes_his_mind_keeps_his_pig_and_finds_the_way_back()
    {
        var player = _world.Player(account: account => Saves(account, dice: 20)).Enters();
        player.Taps("Lobby_Bars/PiggyBank");
        player.Taps($"{Info}/GotIt");
        player.Leaves(Info);
        player.Taps($"{Pig}/Break");
        player.Taps($"{SceneNames.PurchaseSheet}/Cancel");
        player.Leaves(SceneNames.PurchaseSheet);
        player.Taps($"{Pig}/Info");
        player.Passes(0.5);
        player.Presses(Key.Escape);
        player.Leaves(Info);
        player.Taps($"{Pig}/Close");
        player.Leaves(Pig);

        // Its banner leads there, too.
        player.Taps("Lobby_Main/Banners/lobby_piggy");
        player.Waits(Pig);
        player.Passes(0.5);
        player.Presses(Key.Escape);
        player.Leaves(Pig);

        // Where it would lead nowhere it isn't shown.
        player.Taps("Lobby_Bars/Profile");
        player.Passes(1);
        Assert.False(player.CanTap("Lobby_Bars/PiggyBank"));
        player.Taps("Lobby_Bars/Home");
        player.Passes(1);
        Assert.True(player.CanTap("Lobby_Bars/PiggyBank"));
        player.Taps("Lobby_Main/Play");
        player.Waits(SceneNames.SelectGameScene);
    }

    /// <summary>The connection breaks, or the server dies, at some moment after the payment.</summary>
    [Theory]
    [InlineData(0.02)]
    [InlineData(0.1)]
    [InlineData(1.2)]
    public void What_was_paid_comes_once_also_when_everything_breaks_meanwhile(double moment)
    {
        var player = _world.Player(account: account => Saves(account, dice: 25)).Enters();
        player.Taps("Lobby_Bars/PiggyBank");
        player.Taps($"{Info}/GotIt");
        player.Taps($"{Pig}/Break");
        player.Taps($"{SceneNames.PurchaseSheet}/Buy");
        player.Passes(moment);
        _world.RestartsServer();

        player.Passes(30);
        if (player.IsSeen($"{Gift}/Ok"))
            player.Taps($"{Gift}/Ok");
        player.Passes(3);
        Assert.Equal(30, player.Get<IPlayerGlobalData>().PowerDiceBalance);
        player.AssertBalances();
        player.Taps("Lobby_Main/Play");
        player.Waits(SceneNames.SelectGameScene);
    }

    [Fact]
    public void A_run_may_end_while_the_pig_is_open_and_it_can_still_be_broken()
    {
        var player = _world.Player(account: account => Saves(account, dice: 25)).Enters();
        player.Taps("Lobby_Bars/PiggyBank");
        player.Taps($"{Info}/GotIt");
        player.Passes(2 * 3600);
        player.Taps($"{Pig}/Break");
        player.Taps($"{SceneNames.PurchaseSheet}/Buy");
        player.Taps($"{Gift}/Ok");
        player.Leaves(Pig);
        player.Passes(2);
        player.AssertBalances();
        player.Finds("Lobby_Main/Play");
    }

    private static Account Saves(Account account, int dice) => account with { Events = account.Events with { PiggyBank = new PiggyBankProgress(dice) } };
}
