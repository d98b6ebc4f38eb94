using Protocol.Lobby;
using Server.Accounts;
using Server.Lobby;
using Server.Lobby.Requests;
using Server.Settings;

namespace Server.Shop;

/// <summary>Brings all lots of a player back at once, for gold. The free power die and the daily renewal keep their time.</summary>
internal sealed class UpdateLots(ServerSettings settings, AccountBook accounts, Shelves shelves) : LobbyRequest<RenewLots, LotsRenewed>
{
    protected override LotsRenewed Answer(Session session, RenewLots asked)
    {
        var price = settings.Shop.StoreRules.LotsRefreshGold;
        if (accounts.Get(session.PlayerId) is var buyer && (buyer.Gold < price || !shelves.HasGaps(buyer)))
            return new LotsRenewed(false);

        // The client takes everything for buyable after this, so it is always told what really is.
        accounts.Change(session.PlayerId, player => shelves.Renew(player with { Gold = player.Gold - price }));
        session.KnownShop = "";
        return new LotsRenewed(true);
    }
}
