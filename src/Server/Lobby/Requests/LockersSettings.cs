using Protocol.Lobby;
using Server.Settings;

namespace Server.Lobby.Requests;

/// <summary>Which feature opens at which level.</summary>
internal sealed class LockersSettings(ServerSettings settings) : LobbyRequest<AskForFeatureLevels, FeatureNews>
{
    protected override FeatureNews Answer(Session session, AskForFeatureLevels asked) => new(settings.Features);
}
