namespace Components.Lobby;

public interface ISettings
{
    bool BackInteractible { set; }
}

public interface IReactiveSettings
{
    /// <summary>The settings are open, or on the way in.</summary>
    ILive<bool> BackInteractibleStream { get; }
}

public sealed class Settings : ISettings, IReactiveSettings
{
    private readonly Live<bool> _backInteractive = new();

    public bool BackInteractible { set => _backInteractive.Value = value; }
    public ILive<bool> BackInteractibleStream => _backInteractive;
}
