namespace Components.Lobby;

public sealed class Settings
{
    /// <summary>The settings are open, or on the way in.</summary>
    public Live<bool> BackInteractable { get; } = new();
}
