using Components.Lobby;

namespace Client.Tests.Components.Lobby;

public sealed class QueuedEventsTests : IDisposable
{
    private readonly TestClient _client = new(SceneNames.Popup_RateUs);
    private readonly CancellationTokenSource _left = new();
    private readonly Popup _levelUp;
    private readonly Popup _reward;
    private readonly Rating _rating;
    private readonly Task _queue;

    public QueuedEventsTests()
    {
        (_levelUp, _reward) = (new Popup(_client, LobbyTurn.LevelUp), new Popup(_client, LobbyTurn.LeagueReward));
        _rating = new Rating(_client.Director, _client.Get<ISceneAwaiter>(), _client.Contexts, _client.Clock);
        _client.Run(() => _client.Contexts.ActivateContext(ExecutionContext.Lobby));
        _queue = _client.Game.Run(() =>
            new HandleQueuedEventsCommand([_reward, _levelUp, _rating], _client.Contexts, _client.Director, State, _client.Clock).Execute(_left.Token));
    }

    private static ApplicationState State => ApplicationState.Instance;

    public void Dispose()
    {
        _client.Dispose();
        _left.Dispose();
    }

    [Fact]
    public void Popups_come_one_at_a_time_in_their_order()
    {
        _reward.IsDue = true;
        _levelUp.IsDue = true;
        _client.Passes(1);
        Assert.Equal((true, false), (_levelUp.IsOpen, _reward.IsOpen));

        _levelUp.Close();
        _client.Passes(1);
        Assert.Equal((false, true), (_levelUp.IsOpen, _reward.IsOpen));

        _levelUp.IsDue = true;
        _client.Passes(1);
        Assert.False(_levelUp.IsOpen);
        _reward.Close();
        _client.Passes(1);
        Assert.Equal((true, false), (_levelUp.IsOpen, _reward.IsOpen));
    }

    [Fact]
    public void They_wait_while_the_player_is_elsewhere_or_learns_and_stop_when_he_leaves()
    {
        _client.Run(() => _client.Contexts.DeactivateContext(ExecutionContext.Lobby));
        _client.Run(() => State.IsTutorialRunning = true);
        _reward.IsDue = true;
        _client.Passes(1);
        _client.Run(() => _client.Contexts.ActivateContext(ExecutionContext.Lobby));
        _client.Passes(1);
        Assert.False(_reward.IsOpen);

        _client.Run(() => State.IsTutorialRunning = false);
        _client.Passes(1);
        Assert.True(_reward.IsOpen);
        Assert.True(_client.Game.Run(() => State.LobbyQueuedEventsRunning));

        _client.Run(_left.Cancel);
        _client.Passes(1);
        Assert.True(_queue.IsCanceled);
        Assert.False(_client.Game.Run(() => State.LobbyQueuedEventsRunning));
    }

    [Fact]
    public void While_a_popup_scene_is_shown_the_lobby_rests_even_if_it_cannot_be_loaded()
    {
        _rating.IsDue = true;
        _client.Passes(0.5);
        Assert.True(_client.IsSeen(SceneNames.Popup_RateUs));
        Assert.False(_client.Contexts.IsActive(ExecutionContext.Lobby));
        _client.Run(() => _client.Director.Deactivate(SceneNames.Popup_RateUs, false));
        _client.Passes(0.5);
        Assert.True(_client.Contexts.IsActive(ExecutionContext.Lobby));

        _client.Run(() => _client.Game.Scenes.Unload(SceneNames.Popup_RateUs));
        _client.Register<NoScene>(SceneNames.Popup_RateUs);
        _rating.IsDue = true;
        for (var i = 0; i < 30; i++)
            _client.Game.Frame(TestClient.Step);
        Assert.NotEmpty(_client.TakeErrors());
        Assert.True(_client.Contexts.IsActive(ExecutionContext.Lobby));
    }

    private sealed class Rating(SceneTransitionController scenes, ISceneAwaiter awaiter, IContextManager contexts, Clock clock)
        : LobbyPopupAction(SceneNames.Popup_RateUs, scenes, awaiter, contexts, clock)
    {
        public bool IsDue { get; set; }
        public override LobbyTurn Turn => LobbyTurn.RateUs;

        public override bool IsReady() => IsDue;
        protected override void Consume() => IsDue = false;
    }

    private sealed class NoScene : Scene
    {
        protected override void Build(Node root) => throw new InvalidOperationException("It can't be built.");
    }

    private sealed class Popup(TestClient client, LobbyTurn turn) : IEventAction
    {
        private TaskCompletionSource? _closed;

        public LobbyTurn Turn => turn;
        public bool IsDue { get; set; }
        public bool IsOpen => _closed is { Task.IsCompleted: false };

        public void Close() => client.Run(_closed!.SetResult);

        public bool IsReady() => IsDue;
        public Task WaitUntilReady(CancellationToken token) => client.Clock.Until(IsReady, token);

        public Task Execute(CancellationToken token)
        {
            IsDue = false;
            _closed = new TaskCompletionSource();
            return _closed.Task.WaitAsync(token);
        }
    }
}
