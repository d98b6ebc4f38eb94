namespace Components.Events.PiggyBank;

[Scene(SceneNames.Event_Popup_PiggyBank_Info)]
public sealed class EventPiggyBankInfoScene() : EventInfoScene<IEventPiggyBankInfoSequence, EventPiggyBankInfoSequence>(
    EventRamps.PiggyBank,
    Captions.PiggyBank.Name,
    (Art.Icons.Die, Captions.PiggyBank.Step1),
    (Art.PiggyBank.Pig, Captions.PiggyBank.Step2),
    (Art.Icons.PowerDie, Captions.PiggyBank.Step3));

public sealed class EventPiggyBankInfoSequence : EventInfoSequence, IEventPiggyBankInfoSequence;
