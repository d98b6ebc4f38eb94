using Core;
using Protocol;
using Protocol.Lobby;
using Server.Settings;

namespace Pictures;

/// <summary>The lift full of prizes, and the offer of all floors.</summary>
internal static class ElevatorStates
{
    public static readonly SceneStates Tower = new(SceneNames.Event_Elevator,
        ("ground", studio => Open(studio, 0)),
        ("third-floor", studio => Open(studio, 3, advertIn: 754)),
        ("last-but-one", studio => Open(studio, 8)),
        ("ride", studio =>
        {
            Open(studio, 3);
            studio.Run(() =>
            {
                var view = studio.Get<Components.Events.Elevator.EventElevatorView>(SceneNames.Event_Elevator);
                _ = view.UnlockLevel(4, studio.Get<ISoundPlayer>(), studio.Get<Engine.Clock>(), CancellationToken.None);
            });
            studio.Passes(3.4);
        }));

    public static readonly SceneStates Offer = new(SceneNames.Event_Elevator_Purchase_Popup,
        ("from-third", studio => OpenOffer(studio, 3)),
        ("from-ground", studio => OpenOffer(studio, 0)));

    public static readonly SceneStates Info = new(SceneNames.Event_Elevator_Info, ("steps", studio =>
    {
        Open(studio, 0);
        studio.Press(SceneNames.Event_Elevator, "Info");
        studio.Passes(1);
    }));

    private static void OpenOffer(Studio studio, int level)
    {
        Open(studio, level);
        studio.Press(SceneNames.Event_Elevator, "Offer");
        studio.Passes(1.5);
    }

    private static void Open(Studio studio, int level, int advertIn = 0)
    {
        var rules = ServerSettings.Read(SettingsFolder.Default).Events.Elevator;
        EventStates.Open(studio, EventTypeId.TheGrandHotel);
        studio.Answers(new ElevatorState([.. rules.Floors.Select(floor => new ElevatorFloor(floor.Type, floor.Name, floor.Value))], level, rules.ProductId, advertIn));
        studio.Passes(3);
    }
}
