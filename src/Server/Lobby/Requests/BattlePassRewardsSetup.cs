using System.Text.Json;
using Protocol;
using Server.Settings;

namespace Server.Lobby.Requests;

/// <summary>The rows of rewards of the season pass.</summary>
internal sealed class BattlePassRewardsSetup(ServerSettings settings) : ILobbyRequest
{
    private readonly string _season = JsonSerializer.Serialize(settings.Season.Season, SettingsJson.Default.Pass);

    public byte Code => NetworkCodes.Master.BattlePassRewardsSetup;

    public Table Answer(Session session, Table content)
    {
        session.Raise(Code, new Table { { 0, _season } });
        return new Table();
    }
}
