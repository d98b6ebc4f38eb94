namespace Components.Events;

public sealed partial class EventsSharedInstaller
{
    partial void InstallHorseRace(Bindings bind) =>
        bind.EventScreen<IEventHorseRaceSequence>(EventTypeId.DiceDerby, SceneNames.Event_HorseRace, EventRamps.Derby);
}
