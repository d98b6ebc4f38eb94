namespace Core;

public interface IExecutionGuard
{
    bool IsAllowedToRun(IContextRestricted command);

    /// <summary>The active contexts, for the log.</summary>
    string ContextToString();
}

/// <summary>For everybody who opens or closes a part of the user interface.</summary>
public interface IContextManager
{
    /// <summary>The context that became active last; <see cref="ExecutionContext.None"/> when none is active.</summary>
    ExecutionContext TopContext { get; }

    /// <summary>Where a popup returns to. Whoever opens it writes this, the command that closes it reads and clears it.</summary>
    ExecutionContext PreviousContext { get; set; }

    /// <summary>The oldest first.</summary>
    IReadOnlyList<ExecutionContext> ActiveContexts { get; }

    void ActivateContext(ExecutionContext context);
    void DeactivateContext(ExecutionContext context);
    bool IsActive(ExecutionContext context);
}

public static class ContextManagerExtensions
{
    private static readonly ExecutionContext[] _creation =
        [ExecutionContext.RiskCreation, ExecutionContext.DuelCreation, ExecutionContext.TournamentCreation, ExecutionContext.GameModeSelection];

    /// <summary>What lay below a popup or a chest takes input again, unless the player has left it meanwhile.</summary>
    public static void ReturnTo(this IContextManager contexts, ExecutionContext below, SceneTransitionController scenes)
    {
        var scene = below switch
        {
            ExecutionContext.Game or ExecutionContext.PostGame => SceneNames.Game,
            // The tables of all kinds stand on one screen.
            ExecutionContext.DuelCreation or ExecutionContext.RiskCreation => SceneNames.SelectGameScene,
            _ => SceneDependentExecutionContextSetter.SceneOf(below),
        };
        if (scene == null || scenes.Stays(scene))
            contexts.ActivateContext(below);
    }

    /// <summary>The player chooses a match, and a table is laid for it.</summary>
    public static bool IsInCreation(this IContextManager contexts) => _creation.Any(contexts.IsActive);

    /// <summary>No match is being chosen any more.</summary>
    public static void EndCreation(this IContextManager contexts)
    {
        foreach (var context in _creation)
            contexts.DeactivateContext(context);
    }
}

/// <summary>Knows which parts of the user interface are active, and so which commands may run.</summary>
public sealed class ExecutionGuard : IExecutionGuard, IContextManager
{
    private readonly List<ExecutionContext> _currentContext = [];

    public ExecutionContext TopContext => _currentContext.Count == 0 ? ExecutionContext.None : _currentContext[^1];
    public ExecutionContext PreviousContext { get; set; }
    public IReadOnlyList<ExecutionContext> ActiveContexts => _currentContext;

    public void ActivateContext(ExecutionContext context)
    {
        if (context > ExecutionContext.Any && !_currentContext.Contains(context))
            _currentContext.Add(context);
    }

    public void DeactivateContext(ExecutionContext context) => _currentContext.Remove(context);

    public bool IsActive(ExecutionContext context) => _currentContext.Contains(context);

    public bool IsAllowedToRun(IContextRestricted command)
    {
        var context = command.GetAllowedContext();
        return context == ExecutionContext.Any || IsActive(context);
    }

    public string ContextToString() => string.Join(", ", _currentContext);
}
