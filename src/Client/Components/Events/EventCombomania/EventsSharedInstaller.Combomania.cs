using Components.Events.Combomania;

namespace Components.Events;

public sealed partial class EventsSharedInstaller
{
    partial void InstallCombomania(Bindings bind)
    {
        bind.Single<CombomaniaSharedModel>();
        bind.On<PlayerLeftSignal>().Calls<Prefs>((prefs, _) => prefs.Delete(PersistentStorageKeys.Event_Combomania_Cache));
        bind.EventScreen<IEventCombomaniaMainSequence>(EventTypeId.ComboMania, SceneNames.Event_Combomania_Main, EventRamps.Combomania);
    }
}
