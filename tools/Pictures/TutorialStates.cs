using Components.Chest;
using Components.Tutorials;
using Core;

namespace Pictures;

/// <summary>The host over the screens of the first evening.</summary>
internal static class TutorialStates
{
    public static readonly SceneStates States = new(SceneNames.Tutorial_Overlay,
        ("play", studio => Run(studio, EnterAsNewcomer, TutorialKeys.PlayGame)),
        ("stakes", ChooseTable),
        ("take-seat", studio =>
        {
            ChooseTable(studio);
            studio.Press(SceneNames.Tutorial_Overlay, "Confirm");
            studio.Passes(2.2);
        }),
        ("chest", studio => Run(studio, one => EnterWithChest(one, ChestSlotState.TapToUnlock), TutorialKeys.ChestLobbyOpen)),
        ("chest-unlocks", studio =>
        {
            Run(studio, one => EnterWithChest(one, ChestSlotState.TapToUnlock), TutorialKeys.ChestLobbyOpen);
            studio.Press(SceneNames.Tutorial_Overlay, "Square/Frame");
            studio.Passes(1);
        }),
        ("open-now", studio =>
        {
            ServerNews.Tell(studio);
            EnterWithChest(studio, ChestSlotState.Waiting);
            studio.Fire(SceneNames.Lobby_Main, new ClickChestSlotSignal(0));
            studio.Passes(3);
        }),
        ("chest-ready", studio => Run(studio, one => EnterWithChest(one, ChestSlotState.ReadyToOpen), TutorialKeys.ChestLobbyOpenFinal)));

    public static void EnterAsNewcomer(Studio studio)
    {
        LobbyStates.Enter(studio);
        studio.Run(() =>
        {
            var player = studio.Get<IPlayerGlobalData>();
            (player.Level, player.ChipsBalance, player.GoldBalance, player.PowerDiceBalance) = (1, 3300, 20, 8);
        });
        studio.Passes(0.5);
    }

    private static void Run(Studio studio, Action<Studio> open, string tutorial)
    {
        open(studio);
        studio.Run(() => studio.Get<RunTutorialCommand>().Execute((tutorial, false), CancellationToken.None));
        studio.Passes(2.2);
    }

    private static void EnterWithChest(Studio studio, ChestSlotState state)
    {
        EnterAsNewcomer(studio);
        studio.Run(() =>
        {
            var slot = studio.Get<LobbyChestsModel>().ChestSlots[0];
            (slot.Id, slot.Name.Value, slot.State.Value, slot.TimeItTakes.Value) = (1, "wooden", state, 5);
        });
        studio.Passes(0.5);
    }

    /// <summary>There the tutorial begins by itself.</summary>
    private static void ChooseTable(Studio studio)
    {
        ServerNews.Tell(studio);
        EnterAsNewcomer(studio);
        studio.Hides(SceneNames.Lobby_Main);
        studio.Opens(SceneNames.SelectGameScene);
        studio.Passes(3);
    }
}
