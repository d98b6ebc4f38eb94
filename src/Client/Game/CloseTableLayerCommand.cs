using Game.GameLogic.Commands.Client;
using GameUI;

namespace Game;

/// <summary>The back key at the table: it closes what is open there, one thing after the other, and then asks whether to leave.</summary>
/// <param name="scene">The table's.</param>
public sealed class CloseTableLayerCommand(
    SceneTransitionController scenes,
    GameInfoPanels panels,
    GameSettingsView settings,
    ShowLeaveGamePopupCommand showLeaveGamePopup,
    string scene)
{
    /// <summary>They lie over the table and answer the key themselves.</summary>
    private static readonly string[] _above = [SceneNames.Reconnect, SceneNames.Popup_LeaveGame, SceneNames.AddFriendPopup, SceneNames.Game_Menu];

    public void Run(HardwareBackPressSignal press)
    {
        // The table is loaded long before it is seen.
        if (!scenes.IsActive(scene) || _above.Any(scenes.IsInSight))
            return;
        press.DidHandle = true;
        if (panels.DuelChest.IsListShown)
            panels.DuelChest.HideList();
        else if (settings.DragController.IsShown)
            settings.DragController.Hide();
        else
            showLeaveGamePopup.Run();
    }
}
