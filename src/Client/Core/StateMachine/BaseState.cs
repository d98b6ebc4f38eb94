namespace Core;

/// <summary>A layer that the back key closes while it is on top. Derived ones call the base method first.</summary>
public abstract class BaseState : IState
{
    private IStateMachine _stateMachine = null!;
    private Signals _signalBus = null!;
    private IRunnable _unloadCommand = null!;
    private IDisposable? _backPresses;

    [Inject]
    public void InitBase(IStateMachine stateMachine, Signals signalBus, UnloadTopStateCommand unloadCommand) =>
        (_stateMachine, _signalBus, _unloadCommand) = (stateMachine, signalBus, unloadCommand);

    public virtual void OnLoad() => _backPresses = _signalBus.On<HardwareBackPressSignal>(press =>
    {
        if (press.DidHandle || _stateMachine.LastState != this)
            return;
        press.DidHandle = true;
        OnHardwareBackPress();
    });

    public virtual void OnUnload() => _backPresses?.Dispose();

    protected virtual void OnHardwareBackPress() => _unloadCommand.Run();
}
