namespace Core;

/// <summary>A piece of work that takes time. <c>Run</c> returns when it first waits; the callback comes at its end.</summary>
public abstract class RunnableAsyncCommand : GuardedCommand, IAsyncCommand, IRunnable
{
    public virtual void Run() => Run(null);
    public virtual void Run(Action<ExecutionResult>? onRun) => Executor.Execute(this, onRun);

    public abstract Task<ExecutionResult> Execute();
}

/// <inheritdoc cref="RunnableCommand{T}"/>
public abstract class RunnableAsyncCommand<T> : GuardedCommand
{
    public void Run(T argument) => Run(argument, null);
    public void Run(T argument, Action<ExecutionResult>? onRun) => Executor.Execute(this, () => Execute(argument), onRun);

    protected abstract Task<ExecutionResult> Execute(T argument);
}
