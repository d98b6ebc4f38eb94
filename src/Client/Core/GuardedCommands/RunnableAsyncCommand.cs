namespace Core;

/// <summary>A piece of work that takes time. <c>Run</c> returns when it first waits; the callback comes at its end.</summary>
public abstract class RunnableAsyncCommand : IAsyncCommand, IRunnable
{
    private ICommandExecutor _executor = null!;

    [Inject]
    public void SetExecutor(ICommandExecutor executor) => _executor = executor;

    public virtual void Run() => Run(null);
    public virtual void Run(Action<ExecutionResult>? onRun) => _executor.Execute(this, onRun);

    public abstract Task<ExecutionResult> Execute();
    public abstract ExecutionContext GetAllowedContext();
}
