using Components.Events.HorseRace;

namespace Components.Events;

public sealed partial class EventsSharedInstaller
{
    partial void InstallHorseRace(Bindings bind)
    {
        bind.Single<OwnHorse>();
        bind.Single<HorseRaceSharedModel>();
        bind.Hears<HandleHorseRaceSharedDataCommand>();
        bind.Hears<HorseRacePostHandleCommand>();
        bind.EventScreen<IEventHorseRaceSequence>(EventTypeId.DiceDerby, SceneNames.Event_HorseRace, EventRamps.Derby);
    }
}
