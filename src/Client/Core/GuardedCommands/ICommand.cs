namespace Core;

public interface IContextRestricted
{
    /// <summary>The one context in which it may run.</summary>
    ExecutionContext GetAllowedContext();
}

public interface ICommand : IContextRestricted
{
    ExecutionResult Execute();
}

public interface IAsyncCommand : IContextRestricted
{
    Task<ExecutionResult> Execute();
}

/// <summary>At most one command with an equal key runs at a time; a second one is refused.</summary>
public interface ISingleSimultaneousExecute
{
    object ID { get; }
}

/// <summary>Something that runs by itself and may report how it ended.</summary>
public interface IRunnable
{
    void Run();
    void Run(Action<ExecutionResult>? onRun);
}
