using Server.Accounts;

namespace Play.Events;

/// <summary>The pier of gifts: free ones, one that is sold, and no end.</summary>
public sealed class EndlessRewardsTests : IDisposable
{
    private const string Pier = SceneNames.Event_EndlessRewards;
    private const string Gift = SceneNames.Popup_ShopRewards;

    private readonly World _world = new(options: options => options with { EventLength = TimeSpan.FromHours(2) });

    public void Dispose() => _world.Dispose();

    [Fact]
    public void Gift_follows_gift_and_whoever_buys_one_goes_on_behind_it()
    {
        var player = PlayerOnPier();
        foreach (var amount in new[] { "200", "1", "2" })
        {
            Takes(player);
            player.Waits(Gift);
            player.Sees(amount);
            player.Taps($"{Gift}/Ok");
            player.Leaves(Gift);
            player.Passes(2);
        }
        player.AssertBalances();
        player.Presses(Key.Escape);
        player.Leaves(Pier);

        // The next one is sold; after a restart he stands where he stood.
        player.Dispose();
        _world.RestartsServer();
        player = _world.Player().Enters();
        Opens(player);
        Takes(player);
        player.Taps($"{SceneNames.PurchaseSheet}/Cancel");
        player.Leaves(SceneNames.PurchaseSheet);
        Assert.Equal(3, Progress(player).Index);
        Takes(player);
        player.Taps($"{SceneNames.PurchaseSheet}/Buy");
        player.Waits(Gift);
        player.Sees("10");
        player.Taps($"{Gift}/Ok");
        player.Leaves(Gift);
        player.Passes(3);
        player.AssertBalances();
        Assert.Equal(4, Progress(player).Index);

        // From the last gift it goes back to the first one that is sold.
        Stands(player, 9);
        player.Presses(Key.Escape);
        player.Leaves(Pier);
        Opens(player);
        Takes(player);
        player.Taps($"{Gift}/Ok");
        player.Passes(3);
        Assert.Equal(3, Progress(player).Index);
    }

    [Fact]
    public void Another_window_that_was_faster_and_a_new_run_leave_the_player_on_firm_ground()
    {
        var player = PlayerOnPier();
        Stands(player, 3);
        Takes(player);
        player.Passes(2);
        // What he saw wasn't free any more: nothing is given, and he sees where he stands.
        Assert.Equal(3, Progress(player).Index);
        Assert.False(player.Get<SceneTransitionController>().IsActive(Gift));
        player.Sees("10K");

        player.Passes(2 * 3600);
        player.Leaves(Pier);
        player.Finds("Lobby_Bars/Tabs/Home");
        Opens(player);
        Assert.Equal(0, Progress(player).Index);
    }

    private static void Takes(TestPlayer player) => player.Taps($"{Pier}/Card[0]/Take");

    private TestPlayer PlayerOnPier()
    {
        var player = _world.Player(account: account => account.OnLevel(4)).Enters();
        Opens(player);
        return player;
    }

    private static void Opens(TestPlayer player)
    {
        player.OpensEvent("EndlessRewards/Enter", Pier);
        player.Passes(1);
    }

    private void Stands(TestPlayer player, int index) => _world.Server.Accounts.Change(player.Id, account => account with
    {
        Events = account.Events with { EndlessRewards = account.Events.EndlessRewards with { Index = index } },
    });

    private EndlessRewardsProgress Progress(TestPlayer player) => player.Account.Events.EndlessRewards;
}
