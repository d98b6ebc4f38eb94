namespace Components.Events;

public sealed partial class EventsSharedInstaller
{
    partial void InstallPiggyBank(Bindings bind) =>
        bind.EventScreen<IEventPiggyBankSequenceChain>(EventTypeId.PiggyBank, SceneNames.Event_Popup_PiggyBank, EventRamps.PiggyBank);
}
