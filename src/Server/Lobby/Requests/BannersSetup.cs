using Protocol;

namespace Server.Lobby.Requests;

/// <summary>There are no banners beside the offers of the store, but the client waits for the event.</summary>
internal sealed class BannersSetup : ILobbyRequest
{
    public byte Code => NetworkCodes.Master.BannersSetup;

    public Table Answer(Session session, Table content)
    {
        session.Raise(Code);
        return new Table();
    }
}
