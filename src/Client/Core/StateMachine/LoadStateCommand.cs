namespace Core;

public class LoadStateCommand<T>(IStateMachine stateMachine, T state, bool unloadPrevious, ExecutionContext executionContext) : RunnableCommand
    where T : IState
{
    public override ExecutionContext GetAllowedContext() => executionContext;

    public override ExecutionResult Execute()
    {
        if (unloadPrevious)
            stateMachine.UnloadTop();
        stateMachine.Load(state);
        return ExecutionResult.Success;
    }
}

/// <summary>Opens the state over the present one.</summary>
public class LoadAdditionalStateCommand<T>(IStateMachine stateMachine, T state, ExecutionContext executionContext)
    : LoadStateCommand<T>(stateMachine, state, false, executionContext) where T : IState;

public sealed class UnloadTopStateCommand(IStateMachine stateMachine) : RunnableCommand
{
    public override ExecutionContext GetAllowedContext() => ExecutionContext.Any;

    public override ExecutionResult Execute()
    {
        stateMachine.UnloadTop();
        return ExecutionResult.Success;
    }
}
