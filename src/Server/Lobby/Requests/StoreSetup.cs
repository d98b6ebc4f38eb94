using Protocol;
using Protocol.Lobby;
using Server.Accounts;
using Server.Settings;

namespace Server.Lobby.Requests;

/// <summary>What the shop sells.</summary>
internal sealed class StoreSetup(ServerSettings settings, AccountBook accounts) : LobbyRequest<AskForStore>
{
    protected override void Hear(Session session, AskForStore asked)
    {
        var level = accounts.Get(session.PlayerId).Level;
        session.Tell(new StoreNews(settings.Shop.Store, [.. settings.Shop.Offers.Where(offer => IsFor(level, offer))], settings.Shop.Country));
    }

    /// <summary>The season pass is not offered before the player can use it.</summary>
    private bool IsFor(int level, StoreOffer offer) =>
        offer.ProductId != settings.Season.Season.BundleId || settings.Features.IsOpen(FeatureType.BattlePass, level);
}
