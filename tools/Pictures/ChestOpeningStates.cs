using Components.Chest;
using Core;
using Protocol;
using Protocol.Lobby;
using Protocol.Messages;

namespace Pictures;

/// <summary>A chest from its fall to the last card.</summary>
internal static class ChestOpeningStates
{
    private static readonly ChestPrize[] _prizes =
    [
        new CurrencyPrize("Chips", 1500),
        new CurrencyPrize("PowerDice", 3),
        new PartsPrize("Collection", "cp/cup_06", "Cup/cup_06", 4, RewardType.Chips, 0, false, "epic"),
        new PartsPrize("Collection", "dc/dice_04", "Dice/dice_04", 6, RewardType.Chips, 1500, false, "rare"),
        new PartsPrize("Collection", "cp/cup_02", "Cup/cup_02", 9, RewardType.Chips, 45, true, "common"),
    ];

    public static readonly SceneStates States = new(SceneNames.ChestOpening,
        ("falls", studio => Open(studio, "royal", _prizes, 0.75)),
        ("waits", studio => Open(studio, "royal", _prizes, 3)),
        ("opens", studio => Tap(studio, 0.75)),
        ("first-card", studio => Tap(studio, 2.2)),
        ("third-card", studio => Tap(studio, 5.9)),
        ("collected", studio => Tap(studio, 8)),
        ("paid-out", studio => Tap(studio, 9)),
        ("end", studio => Hurry(studio, "royal", _prizes)),
        ("two", studio => Hurry(studio, "free", _prizes[..2])),
        ("eight", studio => Hurry(studio, "golden", [.. _prizes, .. _prizes[2..]])));

    private static void Tap(Studio studio, double seconds) => Open(studio, "royal", _prizes, 3, seconds);

    /// <summary>Taps until the last card lies in its place.</summary>
    private static void Hurry(Studio studio, string chest, ChestPrize[] prizes)
    {
        Open(studio, chest, prizes, 3, 1.5);
        while (studio.Get<ChestOpeningModel>().ChestOpeningState.Value != ChestOpeningState.End)
        {
            studio.Press(SceneNames.ChestOpening, "Ground");
            studio.Passes(0.3);
        }
        studio.Passes(0.6);
    }

    private static void Open(Studio studio, string chest, ChestPrize[] prizes, double seconds, double afterTap = 0)
    {
        LobbyStates.Enter(studio);
        studio.Run(() => studio.Get<ServerResponseCache>().EventReceived(ServerEvent.Of(new ChestGiven(true, chest, ChestPrize.ToTables(prizes)))));
        studio.Passes(seconds);
        if (afterTap == 0)
            return;
        studio.Press(SceneNames.ChestOpening, "Ground");
        studio.Passes(afterTap);
    }
}
