namespace Core;

/// <summary>A piece of work that is done when <see cref="Execute"/> returns. Run it, never execute it: the executor refuses it outside its context.</summary>
public abstract class RunnableCommand : ICommand, IRunnable
{
    private ICommandExecutor _executor = null!;

    [Inject]
    public void SetExecutor(ICommandExecutor executor) => _executor = executor;

    public virtual void Run() => Run(null);

    public virtual void Run(Action<ExecutionResult>? onRun)
    {
        var result = _executor.Execute(this);
        onRun?.Invoke(result);
    }

    public abstract ExecutionResult Execute();
    public abstract ExecutionContext GetAllowedContext();
}
