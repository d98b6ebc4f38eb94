using Components.Lobby;

namespace Client.Tests.Components.Lobby;

public sealed class QueuedEventsTests : IDisposable
{
    private readonly TestClient _client = new();
    private readonly CancellationTokenSource _left = new();
    private readonly Popup _levelUp;
    private readonly Popup _reward;
    private readonly Task _queue;

    public QueuedEventsTests()
    {
        (_levelUp, _reward) = (new Popup(_client), new Popup(_client));
        _client.Run(() => _client.Contexts.ActivateContext(ExecutionContext.Lobby));
        _queue = _client.Game.Run(() =>
            new HandleQueuedEventsCommand([_levelUp, _reward], _client.Contexts, State, _client.Clock).Execute(_left.Token));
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

    private sealed class Popup(TestClient client) : IEventAction
    {
        private TaskCompletionSource? _closed;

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
