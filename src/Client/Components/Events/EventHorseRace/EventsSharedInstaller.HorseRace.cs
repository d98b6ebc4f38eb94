using Components.Events.HorseRace;

namespace Components.Events;

public sealed partial class EventsSharedInstaller
{
    partial void InstallHorseRace(Bindings bind)
    {
        bind.Single<OwnHorse>();
        bind.Single<HorseRaceSharedModel>();
        bind.On<PlayerLeftSignal>().Calls<Prefs>((prefs, _) => prefs.Delete(PersistentStorageKeys.Event_HorseRace_Cache));
        bind.Hears<HandleHorseRaceSharedDataCommand>();
        bind.Hears<HorseRacePostHandleCommand>();
        bind.EventScreen<IEventHorseRaceSequence>(EventTypeId.DiceDerby, SceneNames.Event_HorseRace, EventRamps.Derby);
    }
}
