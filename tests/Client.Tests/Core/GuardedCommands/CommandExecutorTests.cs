namespace Client.Tests.Core.CommandExecution;

public sealed class CommandExecutorTests : IDisposable
{
    private readonly GameLoop _game = new();
    private readonly ExecutionGuard _contexts = new();
    private readonly CommandExecutor _executor;
    private readonly List<ExecutionResult> _reports = [];

    public CommandExecutorTests() => _executor = new CommandExecutor(_contexts, _game.Log);

    public void Dispose() => _game.Dispose();

    [Fact]
    public void A_command_runs_only_while_its_context_is_active_wherever_that_stands()
    {
        var log = new List<string>();
        _game.Log.Written += line => log.Add(line.Text);
        var command = new Command(ExecutionContext.Lobby, () => ExecutionResult.Success);

        Assert.Equal(ExecutionResult.Failure(FailureReason.ContextRestriction), _executor.Execute(command));
        Assert.Equal(0, command.Runs);
        Assert.Equal([$"{typeof(Command)} runs only in Lobby; active: "], log);

        _contexts.ActivateContext(ExecutionContext.Lobby);
        _contexts.ActivateContext(ExecutionContext.Popup_RateUs);
        Assert.Equal(ExecutionResult.Success, _executor.Execute(command));

        _contexts.DeactivateContext(ExecutionContext.Lobby);
        Assert.False(_executor.Execute(command).IsSuccess);
        Assert.Equal(ExecutionResult.Success, _executor.Execute(new Command(ExecutionContext.Any, () => ExecutionResult.Success)));
    }

    [Fact]
    public void Contexts_keep_the_order_in_which_they_became_active()
    {
        Assert.Equal(ExecutionContext.None, _contexts.TopContext);

        foreach (var context in new[] { ExecutionContext.None, ExecutionContext.Any, ExecutionContext.Lobby, ExecutionContext.Shop, ExecutionContext.Profile, ExecutionContext.Lobby })
            _contexts.ActivateContext(context);
        _contexts.DeactivateContext(ExecutionContext.Shop);
        _contexts.DeactivateContext(ExecutionContext.Friends);

        Assert.Equal([ExecutionContext.Lobby, ExecutionContext.Profile], _contexts.ActiveContexts);
        Assert.Equal(ExecutionContext.Profile, _contexts.TopContext);
        Assert.Equal("Lobby, Profile", _contexts.ContextToString());
    }

    [Fact]
    public void A_single_command_excludes_others_with_its_key_until_it_has_ended()
    {
        var first = new SlowCommand("key");
        var second = new SlowCommand("key");
        _game.Run(() =>
        {
            _executor.Execute(first, _reports.Add);
            _executor.Execute(second, _reports.Add);
            Assert.Equal([ExecutionResult.Failure(FailureReason.OnlyOneRunningInstanceAllowed)], _reports);

            first.End.SetResult(ExecutionResult.Success);
            Assert.Equal(ExecutionResult.Success, _reports[1]);

            _executor.Execute(second, _reports.Add);
            second.End.SetResult(ExecutionResult.Failure(FailureReason.NotFound));
            Assert.Equal(ExecutionResult.Failure(FailureReason.NotFound), _reports[2]);
        });
    }

    [Fact]
    public void A_command_that_throws_or_is_cancelled_frees_its_key_and_reports_nothing()
    {
        var errors = new List<LogLine>();
        _game.Log.Written += errors.Add;
        _game.Run(() =>
        {
            var throwing = new Command(ExecutionContext.Any, () => throw new InvalidOperationException("No.")) { ID = "key" };
            Assert.Throws<InvalidOperationException>(() => _executor.Execute(throwing));

            var failing = new SlowCommand("key");
            _executor.Execute(failing, _reports.Add);
            failing.End.SetException(new InvalidOperationException("Later."));
            Assert.Single(errors);

            var cancelled = new SlowCommand("key");
            _executor.Execute(cancelled, _reports.Add);
            cancelled.End.SetCanceled();
            Assert.Single(errors);
            Assert.Empty(_reports);

            Assert.True(_executor.Execute(new Command(ExecutionContext.Any, () => ExecutionResult.Success) { ID = "key" }).IsSuccess);
        });
    }

    [Fact]
    public void A_result_says_how_it_went()
    {
        Assert.Equal("Success", ExecutionResult.Success.ToString());
        Assert.Equal("Failure. Reason: ContextRestriction", ExecutionResult.Failure(FailureReason.ContextRestriction).ToString());
    }

    private sealed class Command(ExecutionContext context, Func<ExecutionResult> work) : ICommand, ISingleSimultaneousExecute
    {
        public int Runs { get; private set; }
        public object ID { get; init; } = new();

        public ExecutionContext GetAllowedContext() => context;

        public ExecutionResult Execute()
        {
            Runs++;
            return work();
        }
    }

    private sealed class SlowCommand(string key) : IAsyncCommand, ISingleSimultaneousExecute
    {
        public TaskCompletionSource<ExecutionResult> End { get; } = new();
        public object ID => new string(key);

        public ExecutionContext GetAllowedContext() => ExecutionContext.Any;
        public Task<ExecutionResult> Execute() => End.Task;
    }
}
