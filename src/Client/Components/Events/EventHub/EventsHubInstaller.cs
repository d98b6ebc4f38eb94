using Components.Lobby;

namespace Components.Events;

public sealed class EventsHubInstaller(EventHubView view, Canvas canvas) : Installer
{
    public override void Install(Bindings bind)
    {
        bind.Instance(view);
        bind.Single<CanvasRegisteringComponent>().AsInterfaces().With(canvas);
        bind.Single<EventHubActionSource>();
        bind.Single<EventsHubPresenter>().AsInterfaces();
        bind.Single<EventHubUnlockablesPresenter>().AsInterfaces();
        bind.Single<EventsHubEnterTournamentCommand>();
        bind.Single<EventsHubSelectionSequenceChain>();

        bind.On<SceneActivatedSignal>().Here().Does(container =>
        {
            container.Signals.Fire(SetBottomBarSignal.Main);
            container.Signals.Fire(SetBottomBarButtonSignal.EventsHub);
        });
        bind.RunsWhileShown<SequenceStarterServiceSystem<EventsHubSelectionSequenceChain>>();
    }
}
