using Components.Shop;
using Components.VIP;

namespace Components.Lobby;

/// <summary>The back key on the lobby's own layers: it closes the settings, or leads from a tab's screen home.</summary>
public sealed class LeaveLayerCommand(IContextManager contexts, SceneTransitionController scenes, VipWindowReturn vipWindow, ShopModel shop, Signals signalBus)
{
    private static readonly string[] _screens =
    [
        SceneNames.Lobby_Background, SceneNames.Lobby_Bars, SceneNames.Lobby_Main, SceneNames.Shop_Main, SceneNames.Collection, SceneNames.Profile,
        SceneNames.EventsHub, SceneNames.Vip, SceneNames.Debugs,
    ];

    public void Run(HardwareBackPressSignal press)
    {
        var top = contexts.TopContext;
        var isTab = top is ExecutionContext.Shop or ExecutionContext.Collection or ExecutionContext.Profile or ExecutionContext.EventsHub or ExecutionContext.VIP;
        // Settings opened during a change of screens lie above the new one, too.
        var areSettings = top == ExecutionContext.Settings || (isTab || top == ExecutionContext.Lobby) && contexts.IsActive(ExecutionContext.Settings);
        // A sheet that serves many screens has no context of its own, and the press is meant for it.
        if (!areSettings && !(isTab && _screens.Contains(scenes.Topmost)))
            return;
        press.DidHandle = true;
        if (areSettings)
            signalBus.Fire<ExitSettingsSignal>();
        else if (top == ExecutionContext.Shop && shop.CloseRules?.Invoke() == true)
            return;
        else if (top == ExecutionContext.Shop && vipWindow.IsOpen)
            signalBus.Fire<ShowVipWindowSignal>();
        else
            signalBus.Fire<HomeSignal>();
    }
}
