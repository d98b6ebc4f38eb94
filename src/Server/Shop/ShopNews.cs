using Server.Lobby;

namespace Server.Shop;

/// <summary>Lots come back and offers end while players are in the lobby, or in the shop itself.</summary>
internal sealed class ShopNews(Shelves shelves) : ILobbyNews
{
    public void Tell(Session session, bool isEntering) => shelves.Show(session, onlyNews: true);
}
