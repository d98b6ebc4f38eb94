namespace Core;

/// <summary>Tells the rest of the client what happens to the program: its start, pauses and end, and the back key.</summary>
public sealed class MainContextView : Component
{
    private Signals _signalBus = null!;

    [Inject]
    public void Construct(Signals signalBus, App app, Input input)
    {
        _signalBus = signalBus;
        app.Pauses.Subscribe(pause => signalBus.Fire(new AppPauseSignal { pause = pause })).RegisterTo(Life);
        app.Quits.Subscribe(_ => signalBus.Fire(new AppQuitSignal())).RegisterTo(Life);
        input.Back.Subscribe(_ => signalBus.Fire(HardwareBackPressSignal.Instance)).RegisterTo(Life);
    }

    protected override void Start() => _signalBus.Fire(new AppStartSignal());
}
