namespace Components.Lobby;

/// <summary>What the bar at the top shows; screens set it by signals.</summary>
public sealed class LobbyTopBar
{
    public Live<bool> BackVisible { get; } = new();
    public Live<bool> SettingsVisible { get; } = new(true);
    public Live<SetTopBarSignal.Type> Type { get; } = new();
}
