namespace Components.Lobby;

/// <summary>The back key on the lobby's own layers: it closes the settings, or leads from a tab's screen home.</summary>
public sealed class LeaveLayerCommand(IContextManger contextManger, Signals signalBus)
{
    public void Run(HardwareBackPressSignal press)
    {
        switch (contextManger.TopContext)
        {
            case ExecutionContext.Settings:
                press.DidHandle = true;
                signalBus.Fire<ExitSettingsSignal>();
                break;
            case ExecutionContext.Shop or ExecutionContext.Collection or ExecutionContext.Profile or ExecutionContext.EventsHub:
                press.DidHandle = true;
                signalBus.Fire<HomeSignal>();
                break;
        }
    }
}
