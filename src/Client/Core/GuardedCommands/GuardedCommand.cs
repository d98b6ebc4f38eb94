namespace Core;

/// <summary>What all commands of this kind share: the executor, which refuses them outside their context.</summary>
public abstract class GuardedCommand : IContextRestricted
{
    private protected ICommandExecutor Executor { get; private set; } = null!;

    [Inject]
    public void SetExecutor(ICommandExecutor executor) => Executor = executor;

    public abstract ExecutionContext GetAllowedContext();
}
