using Protocol.Lobby;

namespace Server.Lobby.Requests;

/// <summary>The player wants to hear about himself; the event follows the answer.</summary>
internal sealed class Info : LobbyRequest<AskForPlayerInfo>
{
    protected override void Hear(Session session, AskForPlayerInfo asked) => session.News.Asked();
}
