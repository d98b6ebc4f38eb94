namespace Components.Lobby;

/// <summary>What the bar at the top shows; screens set it by signals.</summary>
public interface ILobbyTopBar
{
    bool BackVisible { set; }
    bool SettingsVisible { set; }
    SetTopBarSignal.Type Type { set; }
}

public interface IReactiveLobbyTopBar
{
    ILive<bool> BackVisibleStream { get; }
    ILive<bool> SettingsVisibleStream { get; }
    ILive<SetTopBarSignal.Type> TypeStream { get; }
}

public sealed class LobbyTopBar : ILobbyTopBar, IReactiveLobbyTopBar
{
    private readonly Live<bool> _backVisible = new();
    private readonly Live<bool> _settingsVisible = new(true);
    private readonly Live<SetTopBarSignal.Type> _barType = new();

    public bool BackVisible { set => _backVisible.Value = value; }
    public bool SettingsVisible { set => _settingsVisible.Value = value; }
    public SetTopBarSignal.Type Type { set => _barType.Value = value; }

    public ILive<bool> BackVisibleStream => _backVisible;
    public ILive<bool> SettingsVisibleStream => _settingsVisible;
    public ILive<SetTopBarSignal.Type> TypeStream => _barType;
}
