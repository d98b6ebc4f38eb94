using Protocol.Lobby;
using Server.Settings;

namespace Server.Lobby.Requests;

/// <summary>The rows of rewards of the season pass.</summary>
internal sealed class BattlePassRewardsSetup(ServerSettings settings) : LobbyRequest<AskForSeason>
{
    protected override void Hear(Session session, AskForSeason asked) => session.Tell(new SeasonNews(settings.Season.Season));
}
