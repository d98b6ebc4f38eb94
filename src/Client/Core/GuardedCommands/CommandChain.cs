namespace Core;

/// <summary>
/// Runs its link and hands the result to its one continuation, which decides what comes next. Longer flows nest:
/// <c>a.ToChain().ThenOnSuccess(b.ToChain().Then(c))</c>. A chain reports the result of its link, not that of what follows.
/// </summary>
public class CommandChain : IRunnable
{
    private readonly IRunnable _commandLink;
    private readonly Action<ExecutionResult> _handler;
    private ICommandContinuation? _continuation;
    private Action<ExecutionResult>? _onRun;

    public CommandChain(IRunnable commandLink, ICommandContinuation? continuation = null)
    {
        _commandLink = commandLink;
        _continuation = continuation;
        _handler = Handle;
    }

    /// <summary>Whatever the result. Replaces the continuation given before, like all of these.</summary>
    public CommandChain Then(IRunnable command) => Then(new UnconditionalRunner(command));

    public CommandChain ThenOnSuccess(IRunnable command) => Then(new OnSuccessRunner(command));
    public CommandChain ThenOnFailure(IRunnable command) => Then(new OnFailureRunner(command));

    public CommandChain Then(ICommandContinuation continuation)
    {
        _continuation = continuation;
        return this;
    }

    public virtual void Run() => Run(null);

    public virtual void Run(Action<ExecutionResult>? onRun)
    {
        _onRun = onRun;
        _commandLink.Run(_handler);
    }

    private void Handle(ExecutionResult result)
    {
        _continuation?.HandleResult(result);
        _onRun?.Invoke(result);
    }
}

public static class CommandChainBuildingExtensions
{
    public static CommandChain ToChain(this IRunnable command) => new(command);
}
