using Protocol.Lobby;
using Server.Shop;

namespace Server.Lobby.Requests;

/// <summary>What the shop sells.</summary>
internal sealed class StoreSetup(Shelves shelves) : LobbyRequest<AskForStore>
{
    protected override void Hear(Session session, AskForStore asked) => shelves.Show(session);
}
