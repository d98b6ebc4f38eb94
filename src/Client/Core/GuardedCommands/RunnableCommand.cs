namespace Core;

/// <summary>A piece of work that is done when <see cref="Execute"/> returns. Run it, never execute it: the executor refuses it outside its context.</summary>
public abstract class RunnableCommand : GuardedCommand, ICommand, IRunnable
{
    public virtual void Run() => Run(null);

    public virtual void Run(Action<ExecutionResult>? onRun)
    {
        var result = Executor.Execute(this);
        onRun?.Invoke(result);
    }

    public abstract ExecutionResult Execute();
}

/// <summary>A command that is told something each time it runs.</summary>
public abstract class RunnableCommand<T> : GuardedCommand
{
    public void Run(T argument) => Run(argument, null);

    public void Run(T argument, Action<ExecutionResult>? onRun)
    {
        var result = Executor.Execute(this, () => Execute(argument));
        onRun?.Invoke(result);
    }

    protected abstract ExecutionResult Execute(T argument);
}
