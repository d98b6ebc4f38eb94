namespace Components.Events;

/// <summary>
/// What all scenes know of timed events. Each event adds what it shares by a further part of this class in its own folder;
/// an event that isn't there leaves nothing open.
/// </summary>
public sealed partial class EventsSharedInstaller : Installer
{
    public override void Install(Bindings bind)
    {
        bind.Single<ActiveEvents>();
        bind.On<PlayerLeftSignal>().Calls<ActiveEvents>((events, _) => events.Sync([]));
        bind.Hears<HandleActiveEventsCommand>();
        bind.Single<ShowEventSequenceChain>();
        bind.Single<ShowEventFromLobbyCommand>();
        bind.Single<EventRewards>();
        InstallCombomania(bind);
        InstallElevator(bind);
        InstallHorseRace(bind);
        InstallEndlessRewards(bind);
        InstallPiggyBank(bind);
    }

    partial void InstallCombomania(Bindings bind);
    partial void InstallElevator(Bindings bind);
    partial void InstallHorseRace(Bindings bind);
    partial void InstallEndlessRewards(Bindings bind);
    partial void InstallPiggyBank(Bindings bind);
}
