using System.Text.Json;
using Protocol;
using Server.Settings;

namespace Server.Lobby.Requests;

/// <summary>Which feature opens at which level.</summary>
internal sealed class LockersSettings(ServerSettings settings) : ILobbyRequest
{
    private readonly string _features = JsonSerializer.Serialize(settings.Features, SettingsJson.Default.FeatureSettings);

    public byte Code => NetworkCodes.Master.LockersSettings;

    public Table Answer(Session session, Table content) => new() { { 0, _features } };
}
