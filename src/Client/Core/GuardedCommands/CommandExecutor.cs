namespace Core;

public interface ICommandExecutor
{
    ExecutionResult Execute(ICommand command);

    /// <summary>Returns when the command first waits. A command that throws or is cancelled doesn't report.</summary>
    void Execute(IAsyncCommand command, Action<ExecutionResult>? onComplete = null);
}

/// <summary>Runs all commands: only in their context, and single ones only one at a time.</summary>
public sealed class CommandExecutor(IExecutionGuard executionGuard) : ICommandExecutor
{
    private readonly List<object> _activeSingletons = [];

    public ExecutionResult Execute(ICommand command)
    {
        if (Refuses(command, out var key) is { } refusal)
            return refusal;
        try
        {
            return command.Execute();
        }
        finally
        {
            Release(key);
        }
    }

    public void Execute(IAsyncCommand command, Action<ExecutionResult>? onComplete = null) => Run(command, onComplete).Detach();

    private async Task Run(IAsyncCommand command, Action<ExecutionResult>? onComplete)
    {
        if (Refuses(command, out var key) is { } refusal)
        {
            onComplete?.Invoke(refusal);
            return;
        }
        ExecutionResult result;
        try
        {
            result = await command.Execute();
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
            return ExecutionResult.Failure(FailureReason.ContextRestriction);
        if (command is not ISingleSimultaneousExecute single)
            return null;
        if (_activeSingletons.Contains(single.ID))
            return ExecutionResult.Failure(FailureReason.OnlyOneRunningInstanceAllowed);
        _activeSingletons.Add(key = single.ID);
        return null;
    }

    private void Release(object? key)
    {
        if (key != null)
            _activeSingletons.Remove(key);
    }
}
