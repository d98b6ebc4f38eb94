using Protocol;

namespace Server.Lobby.Requests;

/// <summary>The player wants to hear about himself; the event follows the answer.</summary>
internal sealed class Info : ILobbyRequest
{
    public byte Code => NetworkCodes.Master.Info;

    public Table Answer(Session session, Table content)
    {
        session.News.Asked();
        return new Table();
    }
}
