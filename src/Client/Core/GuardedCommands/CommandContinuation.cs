namespace Core;

public interface ICommandContinuation
{
    void HandleResult(ExecutionResult result);
}

public class CommandContinuation : ICommandContinuation
{
    public virtual void HandleResult(ExecutionResult result)
    {
        if (result.IsSuccess)
            OnSuccess();
        else
            OnFailure(result.FailureReason);
    }

    protected virtual void OnFailure(FailureReason reason) { }
    protected virtual void OnSuccess() { }
}

public class UnconditionalRunner(IRunnable command) : CommandContinuation
{
    public override void HandleResult(ExecutionResult result) => command.Run();
}

public class OnSuccessRunner(IRunnable onSuccessCommand) : CommandContinuation
{
    protected override void OnSuccess() => onSuccessCommand.Run();
}

public class OnFailureRunner(IRunnable onFailureCommand) : CommandContinuation
{
    protected override void OnFailure(FailureReason reason) => onFailureCommand.Run();
}

/// <summary>One command for each outcome.</summary>
public class CommandRunningHandler(IRunnable onFailureCommand, IRunnable onSuccessCommand) : OnSuccessRunner(onSuccessCommand)
{
    protected override void OnFailure(FailureReason reason) => onFailureCommand.Run();
}

public class ActionOnSuccess(Action onSuccess) : CommandContinuation
{
    protected override void OnSuccess() => onSuccess();
}

public class ActionRunner(Action? onSuccess = null, Action? onFailure = null) : CommandContinuation
{
    protected override void OnSuccess() => onSuccess?.Invoke();
    protected override void OnFailure(FailureReason reason) => onFailure?.Invoke();
}
