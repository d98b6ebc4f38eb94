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
    public void Run(HardwareBackPressSignal press)
    {
        // The table is loaded long before it is seen, and the question answers the key itself.
        if (!scenes.IsActive(scene) || scenes.IsActive(SceneNames.Reconnect) || scenes.IsInSight(SceneNames.Popup_LeaveGame))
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
