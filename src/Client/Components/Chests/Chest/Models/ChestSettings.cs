using Protocol.Lobby;
using Protocol.Settings;

namespace Components.Chest;

/// <summary>What each kind of chest may hold, by its name in small letters.</summary>
public sealed class ChestSettings
{
    public IReadOnlyDictionary<string, ChestKind> Settings { get; set; } = new Dictionary<string, ChestKind>();
}

public sealed class HandleChestSettingsCommand(ChestSettings chests) : MessageCommand<LobbySettings>
{
    public override void Hear(LobbySettings settings) => chests.Settings = settings.Chests.Settings;
}
