using Core;
using Protocol;
using Protocol.Lobby;

namespace Pictures;

internal static class PiggyBankStates
{
    public static readonly SceneStates Popup = new(SceneNames.Event_Popup_PiggyBank,
        ("ripe", studio => Open(studio, 24)),
        ("thin", studio => Open(studio, 4)),
        ("full", studio => Open(studio, 40)),
        ("over", studio =>
        {
            Open(studio, 24);
            studio.Hears(new EventsNews([]));
            studio.Passes(0.5);
        }),
        ("broken", studio => Open(studio, 0, isPurchased: true)));

    public static readonly SceneStates Info = new(SceneNames.Event_Popup_PiggyBank_Info, ("steps", studio =>
    {
        Open(studio, 24);
        studio.Press(SceneNames.Event_Popup_PiggyBank, "Info");
        studio.Passes(1);
    }));

    private static void Open(Studio studio, int dice, bool isPurchased = false)
    {
        EventStates.Open(studio, EventTypeId.PiggyBank);
        studio.Answers(new PiggyBankState(20, 40, dice, 10, 1, "net.morvanta.dobrix.piggy", isPurchased));
        studio.Passes(2.5);
    }
}
