using Components.Lobby;

namespace Components.Events.PiggyBank;

/// <summary>The pig in the lobby's top bar, at home, while the event is on.</summary>
public sealed class PiggyBankSignInstaller(PushButton button) : Installer
{
    public override void Install(Bindings bind) => bind.Single<PiggyBankSignPresenter>().AsInterfaces().With(button);
}

public sealed class PiggyBankSignPresenter(PushButton button, ActiveEvents events, LobbyTopBar bar, ShowEventFromLobbyCommand showEvent) : DisposablePresenter, IInitialize
{
    public void Initialize()
    {
        button.Clicked += () => showEvent.Run(EventTypeId.PiggyBank);
        disposables.Add(bar.Type.Subscribe(_ => Show()));
        disposables.Add(bar.BackVisible.Subscribe(_ => Show()));
        disposables.Add(events.Events.Counts.Subscribe(_ => Show()));
    }

    /// <summary>The other tabs have the same bar, with a way back.</summary>
    private void Show() => button.Node.Active =
        bar.Type.Value == SetTopBarSignal.Type.Main && !bar.BackVisible.Value && events.Find(EventTypeId.PiggyBank) != null;
}
