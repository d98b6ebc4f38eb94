using Components.VIP;

namespace Components.Lobby;

/// <summary>The back key on the lobby's own layers: it closes the settings, or leads from a tab's screen home.</summary>
public sealed class LeaveLayerCommand(IContextManager contexts, VipWindowReturn vipWindow, Signals signalBus)
{
    public void Run(HardwareBackPressSignal press)
    {
        // The press is meant for what lies above.
        if (BlurredBackground.Count.Value > 0)
            return;
        var top = contexts.TopContext;
        var isTab = top is ExecutionContext.Shop or ExecutionContext.Collection or ExecutionContext.Profile or ExecutionContext.EventsHub or ExecutionContext.VIP;
        // Settings opened during a change of screens lie above the new one, too.
        var areSettings = top == ExecutionContext.Settings || (isTab || top == ExecutionContext.Lobby) && contexts.IsActive(ExecutionContext.Settings);
        if (!areSettings && !isTab)
            return;
        press.DidHandle = true;
        if (areSettings)
            signalBus.Fire<ExitSettingsSignal>();
        else if (top == ExecutionContext.Shop && vipWindow.IsOpen)
            signalBus.Fire<ShowVipWindowSignal>();
        else
            signalBus.Fire<HomeSignal>();
    }
}
