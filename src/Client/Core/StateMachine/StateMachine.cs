namespace Core;

public interface IState
{
    void OnLoad();
    void OnUnload();
}

public interface IStateMachine
{
    /// <summary>The top one; null when none is loaded.</summary>
    IState? LastState { get; }

    void Load(IState state);
    void UnloadTop();
}

/// <summary>Layers that open on top of one another inside a screen; the back key closes the top one.</summary>
public sealed class StateMachine : IStateMachine
{
    private readonly Stack<IState> _stack = new(8);

    public IState? LastState => _stack.TryPeek(out var state) ? state : null;

    public void Load(IState state)
    {
        _stack.Push(state);
        state.OnLoad();
    }

    public void UnloadTop()
    {
        if (_stack.TryPop(out var state))
            state.OnUnload();
    }
}
