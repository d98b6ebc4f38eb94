namespace Client.Tests.Core.CommonModels;

public class ModelTests
{
    [Fact]
    public void Whoever_waits_for_the_remote_assets_goes_on_when_their_address_is_in_use()
    {
        using var game = new GameLoop();
        game.Run(() =>
        {
            var state = new ApplicationState();
            using var impatient = new CancellationTokenSource();
            var (first, second, third) = (state.WaitForInitialization(default), state.WaitForInitialization(impatient.Token), state.WaitForInitialization(default));
            impatient.Cancel();

            state.DidSetRemoteAssets = true;

            Assert.True(second.IsCanceled);
            Assert.True(first.IsCompletedSuccessfully && third.IsCompletedSuccessfully && state.WaitForInitialization(default).IsCompletedSuccessfully);
        });
    }

    [Fact]
    public void Every_address_is_told_an_equal_one_too()
    {
        using var game = new GameLoop();
        var heard = new List<string?>();
        var state = game.Run(() => new ApplicationState());
        state.AssetsReactive.Subscribe(heard.Add);

        state.Assets = "a";
        state.Assets = "a";

        Assert.Equal([null, "a", "a"], heard);
    }

    [Fact]
    public void Two_clients_in_one_process_have_a_state_each()
    {
        using var one = new TestClient();
        using var other = new TestClient();

        one.Run(() => ApplicationState.Instance.IsGameRunning = true);

        Assert.False(other.Game.Run(() => ApplicationState.Instance.IsGameRunning));
        Assert.Same(one.Get<ApplicationState>(), one.Game.Run(() => ApplicationState.Instance));
    }

    [Fact]
    public void A_players_timer_runs_as_soon_as_it_has_a_time()
    {
        var data = new PlayerGlobalData();
        IReactivePlayerGlobalData reactive = data;
        var levels = new List<int>();
        data.Level = 4;
        reactive.Level.Subscribe(levels.Add);

        data.Level = 4;
        data.Level = 5;
        data.MembershipTimeLeft = 120;
        data.MembershipTimeLeft = 0;

        Assert.Equal([4, 5], levels);
        Assert.True(reactive.IsMembershipTimerRunning.Value);
        Assert.False(reactive.IsFreePowerDiceTimerRunning.Value);
    }

    [Theory]
    [InlineData(5, 10, 0.5f)]
    [InlineData(12, 10, 1)]
    [InlineData(3, 0, 1)]
    [InlineData(0, 0, 0)]
    [InlineData(-1, 10, 0)]
    public void Progress_is_a_share(int current, int required, float expected) =>
        Assert.Equal(expected, new Progress(current, required).Normalized);
}
