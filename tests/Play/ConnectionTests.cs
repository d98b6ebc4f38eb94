using Protocol;
using Protocol.Realtime;

namespace Play;

public sealed class ConnectionTests : IDisposable
{
    private readonly World _world = new();

    public void Dispose() => _world.Dispose();

    [Fact]
    public void Whoever_waits_for_a_table_can_reach_the_button_that_tries_again()
    {
        var player = _world.Player().Enters();
        player.Game.Run(() =>
        {
            player.Get<SceneTransitionController>().LoadAndActivate(SceneNames.Reconnect);
            player.Get<Components.ConnectionManagement.TellNoConnection>().Tell();
        });
        player.Passes(2);
        Assert.True(player.CanTap($"{SceneNames.SystemMessage}/Green"));
    }

    [Fact]
    public void A_server_that_is_started_again_is_not_noticed_in_the_lobby()
    {
        var player = _world.Player().Enters();

        _world.RestartsServer();
        player.Passes(15);

        Assert.True(player.Get<SceneTransitionController>().IsActive(SceneNames.Lobby_Main));
        AssertServes(player);
    }

    [Fact]
    public void Without_a_server_the_player_is_told_and_comes_back_with_one_tap()
    {
        var player = _world.Player().Enters();
        var told = 0;
        player.Game.Run(() => player.Get<Signals>().On<SystemMessageConfigurationSignal>(_ => told++));

        GoesDown();
        player.Passes(9);
        Assert.True(player.Get<SceneTransitionController>().IsActive(SceneNames.Lobby_Main));
        player.Waits(SceneNames.LoginScreen, atMost: 5);
        player.Sees("Connecting");
        player.Sees("We can’t reach the server", atMost: 15);
        player.Taps("System_Message/Green");
        player.Sees("We can’t reach the server", atMost: 15);
        player.Passes(20);
        Assert.Equal(2, told);

        _world.IsDown = false;
        player.Taps("System_Message/Green");
        player.Waits(SceneNames.Lobby_Main);
        AssertServes(player);
    }

    [Fact]
    public void Who_plays_when_the_server_is_ended_does_not_wait_for_it_longer_than_in_the_lobby()
    {
        var player = _world.Player().Enters();
        player.ChoosesDuel();
        player.BeginsDuel();

        _world.IsDown = true;
        _world.Server.Listener.Dispose();
        player.Sees("Your game came to an end", atMost: 15);
        player.Taps("System_Message/Green");
        player.Sees("We can’t reach the server", atMost: 15);
    }

    [Fact]
    public void A_silent_network_is_noticed_by_its_pings()
    {
        var player = _world.Player().Enters();

        _world.IsSilent = true;
        player.Passes(11);
        _world.IsSilent = false;
        player.Passes(15);

        player.Waits(SceneNames.Lobby_Main);
        AssertServes(player);
    }

    [Fact]
    public void What_is_bought_while_the_line_is_silent_for_a_moment_comes_once()
    {
        var player = _world.Player(account: account => account with { Gold = 200 }).Enters();
        player.Taps("Lobby_Bars/Chips/Plus");
        player.Waits(SceneNames.Shop_Main);
        player.Passes(1);

        _world.IsSilent = true;
        player.Taps($"{SceneNames.Shop_Main}/chips_11000/Buy");
        player.Passes(5);
        Assert.Equal(200, player.Account.Gold);
        _world.IsSilent = false;
        player.Waits(SceneNames.Popup_ShopRewards);

        Assert.Equal((100, 14_000), (player.Account.Gold, player.Account.Chips));
    }

    [Fact]
    public void A_connection_that_has_come_back_is_not_hung_up_for_the_silence_of_the_last_one()
    {
        var player = _world.Player().Enters();

        _world.IsSilent = true;
        player.Passes(7.5);
        _world.Breaks();
        _world.IsSilent = false;
        player.Passes(15);

        Assert.Equal(DisconnectCause.ConnectionLost, player.Get<RealtimeClient>().DisconnectCause);
        AssertServes(player);
    }

    [Fact]
    public void Who_starts_without_a_server_is_told_so()
    {
        _world.IsDown = true;
        var player = _world.Player();
        player.Sees("Connecting");
        player.Sees("We can’t reach the server", atMost: 25);
    }

    [Fact]
    public void Whose_connection_breaks_just_as_the_lobby_opens_is_told_so()
    {
        var player = _world.Player();
        player.Waits(SceneNames.Lobby_Main);
        GoesDown();
        player.Sees("We can’t reach the server", atMost: 30);
    }

    [Fact]
    public void A_server_with_another_key_is_joined_only_when_the_player_says_so()
    {
        _world.Trouble = ServerTrouble.AnotherKey;
        _world.IsDown = true;
        var player = _world.Player();
        player.Sees("Is this the right server?", atMost: 3);
        player.Taps("System_Message/Green");
        player.Sees("Is this the right server?", atMost: 2);

        // The right one is back.
        _world.IsDown = false;
        player.Taps("System_Message/Green");
        player.Waits(SceneNames.Lobby_Main);
        player.Leaves(SceneNames.SystemMessage);
        GoesDown();
        player.Sees("Is this the right server?", atMost: 15);

        _world.IsDown = false;
        player.Taps("System_Message/Orange");
        player.Waits(SceneNames.Lobby_Main);
        AssertServes(player);
    }

    [Fact]
    public void A_player_whose_account_a_disk_has_damaged_is_told_what_is_missing()
    {
        var player = _world.Player().Enters();
        player.Passes(60);
        _world.RestartsServer(folder =>
        {
            File.Delete(Path.Combine(folder, "accounts.db-wal"));
            File.WriteAllText(Path.Combine(folder, "accounts.db"), "damaged");
        });

        player.Sees("You go on from its last good copy", atMost: 15);
        player.Taps("System_Message/Green");
        player.Leaves(SceneNames.SystemMessage);
        player.Passes(5);
        Assert.False(player.Get<SceneTransitionController>().IsActive(SceneNames.SystemMessage));
        AssertServes(player);
    }

    [Fact]
    public void Players_whose_match_a_killed_server_ended_are_told_that_they_have_their_bets_back()
    {
        var (stays, comesLater) = _world.Player("Anna").Meets(_world.Player("Boris"));
        var paid = stays.Account.Chips;
        comesLater.Dispose();
        _world.RestartsServer();

        stays.Waits(SceneNames.Lobby_Main, atMost: 30);
        foreach (var player in new[] { stays, _world.Player("Boris").Enters() })
        {
            player.Sees("You have your bet back", atMost: 15);
            player.Taps("System_Message/Green");
            player.Leaves(SceneNames.SystemMessage);
            player.Passes(5);
            Assert.False(player.Get<SceneTransitionController>().IsActive(SceneNames.SystemMessage));
            Assert.Equal(paid + Duels.Stake, player.Account.Chips);
            player.Sees($"{paid + Duels.Stake}");
        }
    }

    [Theory]
    [InlineData(NetworkCodes.Master.LockersSettings)]
    [InlineData(NetworkCodes.Master.StoreSetup)]
    public void An_answer_that_gets_lost_on_the_way_into_the_lobby_is_asked_for_again(byte request)
    {
        _world.Server.Faults.UnansweredRequest = request;
        var player = _world.Player();
        player.Sees("Connecting");
        player.Waits(SceneNames.Lobby_Main);
    }

    [Fact]
    public void An_answer_that_never_comes_is_told_like_a_lost_connection()
    {
        var player = _world.Player();
        while (!player.Texts().Any(text => text.Contains("reach the server")))
        {
            _world.Server.Faults.UnansweredRequest = NetworkCodes.Master.BannersSetup;
            player.Passes(1);
            Assert.True(_world.Now < 30);
        }
        _world.Server.Faults.UnansweredRequest = null;
        player.Taps("System_Message/Green");
        player.Waits(SceneNames.Lobby_Main);
    }

    [Theory]
    [InlineData(SceneNames.Lobby_Main)]
    [InlineData(SceneNames.Game)]
    public void Who_plays_while_the_server_gets_a_newer_version_reads_so_and_nothing_else(string scene)
    {
        var player = _world.Player().Enters(scene);
        _world.RestartsServer(options: options => options with { LowestVersion = new Version(99, 0) });
        player.Sees("Time for an update");
        player.Finds("System_Message/Green");
        player.Passes(100);
        player.Sees("Time for an update", atMost: 0.1);
    }

    [Fact]
    public void A_version_that_is_too_old_is_asked_to_update()
    {
        using var world = new World(options: options => options with { LowestVersion = new Version(99, 0) });
        var player = world.Player();
        player.Sees("Time for an update");
        player.Passes(20);
        Assert.Empty(world.Server.Accounts.Best(1));

        // A stranger's server can say this, too: it must not choose where he gets the new one.
        player.Sees("Get it from where you got yours");
        player.Taps("System_Message/Green");
        Assert.True(player.Game.App.IsQuitting);
        Assert.Throws<PlayException>(player.Opened);
    }

    private void GoesDown()
    {
        _world.IsDown = true;
        _world.Breaks();
    }

    /// <summary>The client is in the lobby and the server answers it.</summary>
    private static void AssertServes(TestPlayer player)
    {
        var info = player.Game.Run(() => player.Get<WaitForInfoCommand>().Execute(default));
        player.Game.Run(() => player.Get<RequestInfoCommand>().Execute());
        player.Passes(2);
        Assert.True(info.IsCompletedSuccessfully);
    }
}
