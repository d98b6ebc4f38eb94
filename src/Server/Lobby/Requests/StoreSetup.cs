using System.Text.Json;
using Protocol;
using Server.Accounts;
using Server.Settings;

namespace Server.Lobby.Requests;

/// <summary>What the shop sells.</summary>
internal sealed class StoreSetup(ServerSettings settings, AccountBook accounts) : ILobbyRequest
{
    private readonly string _store = JsonSerializer.Serialize(settings.Shop.Store, SettingsJson.Default.StoreSetup);

    public byte Code => NetworkCodes.Master.StoreSetup;

    public Table Answer(Session session, Table content)
    {
        var level = accounts.Get(session.PlayerId).Level;
        session.Raise(Code, new Table
        {
            { 0, _store },
            { 1, settings.Shop.Offers.Where(offer => IsFor(level, offer)).Select(offer => JsonSerializer.Serialize(offer, SettingsJson.Default.Offer)).ToArray() },
            { 2, settings.Shop.Country },
        });
        return new Table();
    }

    /// <summary>The season pass is not offered before the player can use it.</summary>
    private bool IsFor(int level, ShopSettings.Offer offer) =>
        offer.ProductId != settings.Season.Season.BundleId || settings.Features.IsOpen(FeatureType.BattlePass, level);
}
