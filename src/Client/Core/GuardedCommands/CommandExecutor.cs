namespace Core;

public interface ICommandExecutor
{
    ExecutionResult Execute(ICommand command);

    /// <summary>The same for work that was told something: the command lends its context and its key.</summary>
    ExecutionResult Execute(IContextRestricted command, Func<ExecutionResult> work);

    /// <summary>Returns when the command first waits. A command that throws or is cancelled doesn't report.</summary>
    void Execute(IAsyncCommand command, Action<ExecutionResult>? onComplete = null);

    void Execute(IContextRestricted command, Func<Task<ExecutionResult>> work, Action<ExecutionResult>? onComplete = null);
}

/// <summary>Runs all commands: only in their context, and single ones only one at a time. Those it refuses stand in the log.</summary>
public sealed class CommandExecutor(IExecutionGuard executionGuard, Log log) : ICommandExecutor
{
    private readonly List<object> _activeSingletons = [];

    public ExecutionResult Execute(ICommand command) => Execute(command, command.Execute);

    public ExecutionResult Execute(IContextRestricted command, Func<ExecutionResult> work)
    {
        if (Refuses(command, out var key) is { } refusal)
            return refusal;
        try
        {
            return work();
        }
        finally
        {
            Release(key);
        }
    }

    public void Execute(IAsyncCommand command, Action<ExecutionResult>? onComplete = null) => Execute(command, command.Execute, onComplete);

    public void Execute(IContextRestricted command, Func<Task<ExecutionResult>> work, Action<ExecutionResult>? onComplete = null) =>
        Run(command, work, onComplete).Detach();

    private async Task Run(IContextRestricted command, Func<Task<ExecutionResult>> work, Action<ExecutionResult>? onComplete)
    {
        if (Refuses(command, out var key) is { } refusal)
        {
            onComplete?.Invoke(refusal);
            return;
        }
        ExecutionResult result;
        try
        {
            result = await work();
        }
        finally
        {
            Release(key);
        }
        onComplete?.Invoke(result);
    }

    private ExecutionResult? Refuses(IContextRestricted command, out object? key)
    {
        key = null;
        if (!executionGuard.IsAllowedToRun(command))
        {
            log.Info($"{command.GetType()} runs only in {command.GetAllowedContext()}; active: {executionGuard.ContextToString()}");
            return ExecutionResult.Failure(FailureReason.ContextRestriction);
        }
        if (command is ISingleSimultaneousExecute single)
        {
            if (_activeSingletons.Contains(single.ID))
            {
                log.Info($"{command.GetType()} runs already");
                return ExecutionResult.Failure(FailureReason.OnlyOneRunningInstanceAllowed);
            }
            _activeSingletons.Add(key = single.ID);
        }
        if (log.TellsAll)
            log.Debug($"{command.GetType()}");
        return null;
    }

    private void Release(object? key)
    {
        if (key != null)
            _activeSingletons.Remove(key);
    }
}
