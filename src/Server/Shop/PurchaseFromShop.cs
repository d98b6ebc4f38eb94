using Protocol;
using Protocol.Lobby;
using Server.Accounts;
using Server.Lobby;
using Server.Lobby.Requests;
using Server.Rewards;
using Server.Settings;

namespace Server.Shop;

/// <summary>Sells a lot for gold.</summary>
internal sealed class PurchaseFromShop(ServerSettings settings, AccountBook accounts, Treasury treasury, Shelves shelves) : LobbyRequest<BuyLot, LotBought>
{
    protected override LotBought Answer(Session session, BuyLot asked)
    {
        if (shelves.Find(asked.Id) is not { } lot)
            return new LotBought(false, asked.Id, -1, -1, ProductState.NotActive);

        var player = accounts.Get(session.PlayerId);
        var price = (int)lot.Prices[CurrencyCodes.GOLD];
        var isBought = shelves.StateOf(player, lot) == ProductState.Active && price <= player.Gold;
        if (isBought)
        {
            player = accounts.Change(player.Id, one =>
                treasury.Give(shelves.Take(one with { Gold = one.Gold - price }, lot), settings.Shop.ContentOf(lot.ProductId)));
            shelves.Note(session);
        }

        return new LotBought(isBought, asked.Id, shelves.WatchedFor(player, lot), lot.AdProgress?[1] ?? -1, shelves.StateOf(player, lot));
    }
}
