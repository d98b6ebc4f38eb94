namespace Client.Tests.Core.Commands;

public class CommandChainTests
{
    private readonly List<string> _ran = [];

    [Theory]
    [InlineData("a", "a b! c")]
    [InlineData("a!", "a! x")]
    public void What_follows_depends_on_the_link_it_hangs_on(string first, string expected)
    {
        // After a success b, and c whatever b says; after a failure x.
        var chain = Step(first).ToChain().Then(new CommandRunningHandler(Step("x"), Step("b!").ToChain().Then(Step("c"))));

        chain.Run(result => Assert.Equal(first == "a", result.IsSuccess));

        Assert.Equal(expected, string.Join(" ", _ran));
    }

    [Fact]
    public void Only_the_last_continuation_counts()
    {
        Step("a").ToChain().ThenOnSuccess(Step("b")).ThenOnFailure(Step("c")).Run();

        Assert.Equal(["a"], _ran);
    }

    [Fact]
    public void A_chain_as_a_link_reports_its_own_link()
    {
        var inner = Step("a").ToChain().ThenOnSuccess(Step("b!"));

        inner.ToChain().ThenOnSuccess(Step("c")).Run();

        Assert.Equal(["a", "b!", "c"], _ran);
    }

    [Fact]
    public void Run_again_before_its_end_a_chain_reports_both_ends_to_the_later_caller()
    {
        var slow = new SlowStep();
        var reports = new List<string>();
        var chain = slow.ToChain().Then(Step("next"));

        chain.Run(_ => reports.Add("first"));
        chain.Run(_ => reports.Add("second"));
        Assert.Empty(_ran);
        slow.Ends.ForEach(end => end(ExecutionResult.Success));

        Assert.Equal(["second", "second"], reports);
        Assert.Equal(["next", "next"], _ran);
    }

    [Fact]
    public void A_link_that_throws_ends_the_chain()
    {
        var chain = new Throwing().ToChain().Then(Step("next"));

        Assert.Throws<InvalidOperationException>(() => chain.Run(_ => _ran.Add("report")));
        Assert.Empty(_ran);
    }

    /// <summary>One whose name ends with "!" fails.</summary>
    private Recorder Step(string name) => new(name, _ran);

    private sealed class Recorder(string name, List<string> ran) : IRunnable
    {
        public void Run() => Run(null);

        public void Run(Action<ExecutionResult>? onRun)
        {
            ran.Add(name);
            onRun?.Invoke(name.EndsWith('!') ? ExecutionResult.Failure(FailureReason.Unspecified) : ExecutionResult.Success);
        }
    }

    private sealed class SlowStep : IRunnable
    {
        public List<Action<ExecutionResult>> Ends { get; } = [];

        public void Run() => Run(null);
        public void Run(Action<ExecutionResult>? onRun) => Ends.Add(onRun!);
    }

    private sealed class Throwing : IRunnable
    {
        public void Run() => Run(null);
        public void Run(Action<ExecutionResult>? onRun) => throw new InvalidOperationException("No.");
    }
}
