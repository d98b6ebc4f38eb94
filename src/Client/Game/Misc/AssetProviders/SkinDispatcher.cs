using GameLogic;

namespace GameUI;

/// <summary>
/// The look of one player's dice or cup: his own from the first round that begins after it has come, until then that
/// of the table. So it never changes within a turn.
/// </summary>
public abstract class SkinDispatcher<T> where T : class
{
    private readonly T _builtIn;

    protected SkinDispatcher(T builtIn, Signals signalBus)
    {
        Current = _builtIn = builtIn;
        signalBus.On<StateChangedSignal>(DispatchState);
    }

    protected T Current { get; private set; }

    /// <summary>His own, or null while it hasn't come.</summary>
    protected abstract T? Remote { get; }

    public void DispatchState(StateChangedSignal signal)
    {
        if (signal.State == GameModelState.WaitingForStart)
            ResetToDefault();
        else if (signal.State == GameModelState.StartRound)
            TrySwappingToRemote();
    }

    public void TrySwappingToRemote() => Current = Remote ?? Current;

    public void ResetToDefault() => Current = _builtIn;
}
