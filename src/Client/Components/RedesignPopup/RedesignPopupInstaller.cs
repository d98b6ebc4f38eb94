using Components.Lobby;

namespace Components.RedesignPopup;

public sealed record RedesignPopupView(PushButton CloseButton);

public sealed class RedesignPopupInstaller(RedesignPopupView view, Canvas canvas) : Installer
{
    public override void Install(Bindings bind)
    {
        bind.Instance(view);
        bind.Single<CanvasRegisteringComponent>().AsInterfaces().With(canvas);
        bind.Single<RedesignPresenter>().AsInterfaces();
        bind.Single<RedesignActionSource>();
        bind.Single<IRedesignPopupSequence, RedesignPopupSequence>();
        bind.Provides<IRedesignPopupSequence>();
        bind.RunsWhileShown<SequenceStarterServiceSystem<IRedesignPopupSequence>>();
        // Hidden by somebody else it may still be there, and must not swallow what is meant for others.
        bind.On<HardwareBackPressSignal>().Unhandled()
            .Calls<RedesignActionSource>((source, press) => press.DidHandle = source.TrySetResult(RedesignActionSource.Action.Exit));
    }
}
