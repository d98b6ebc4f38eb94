using Protocol.Lobby;
using Server.Settings;

namespace Server.Lobby.Requests;

/// <summary>The settings that the client's screens are built from, and where it finds pictures.</summary>
internal sealed class RiskAndDuelSetup(ServerSettings settings, ServerOptions options) : LobbyRequest<AskForSettings>
{
    private readonly LobbySettings _settings = new(
        settings.Tables.Risk,
        settings.Tables.Duel,
        settings.Chests.Kinds(),
        AssetAddress.Base,
        settings.Chests.FreeRewards,
        settings.Chests.Invitation,
        settings.Leagues.Leagues,
        settings.Vip.Shown(options.ShowsAdvertsBetweenMatches));

    protected override void Hear(Session session, AskForSettings asked) => session.Tell(_settings);
}
