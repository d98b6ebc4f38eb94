namespace Components.Events.Combomania;

[Scene(SceneNames.Event_Combomania_Info)]
public sealed class EventCombomaniaInfoScene() : EventInfoScene<IEventCombomaniaInfoSequence, EventCombomaniaInfoSequence>(
    EventRamps.Combomania,
    Captions.Combomania.Name,
    (Art.Combomania.Places, Captions.Combomania.Step1),
    (Art.Combomania.Points, Captions.Combomania.Step2),
    (Art.Icons.Trophy, Captions.Combomania.Step3));

public sealed class EventCombomaniaInfoSequence : EventInfoSequence, IEventCombomaniaInfoSequence;
