using Components.Common;
using Core;
using Protocol.Lobby;
using Protocol.Messages;
using Protocol.Settings;
using Server.Settings;

namespace Pictures;

/// <summary>What the server tells on the way into the lobby, from its own settings.</summary>
internal static class ServerNews
{
    public static void Tell(Studio studio)
    {
        var settings = ServerSettings.Read(SettingsFolder.Default);
        studio.Run(() =>
        {
            studio.Get<ServerResponseCache>().EventReceived(ServerEvent.Of(new LobbySettings(
                settings.Tables.Risk,
                settings.Tables.Duel,
                settings.Chests.Kinds(),
                AssetFolder.Address,
                settings.Chests.FreeRewards,
                settings.Chests.Invitation,
                settings.Leagues.Leagues,
                settings.Vip.Shown(withAdverts: false))));
            studio.Get<ServerResponseCache>().EventReceived(ServerEvent.Of(new StoreNews(settings.Shop.Store, settings.Shop.Offers, settings.Shop.Country)));
            foreach (var feature in settings.Features.Features)
                studio.Get<IFeatureLockLevels>().GetFeature(feature.FeatureType).UnlockLevel = feature.UnlockLevel;
        });
    }

    /// <summary>Everything that the shop ever sells, and all offers.</summary>
    public static void TellStore(Studio studio, Func<Store, Store>? change = null)
    {
        var shop = ServerSettings.Read(SettingsFolder.Default).Shop;
        studio.Run(() => studio.Get<ServerResponseCache>().EventReceived(ServerEvent.Of(new StoreNews(change?.Invoke(shop.Store) ?? shop.Store, shop.Offers, shop.Country))));
        studio.Passes(0.3);
    }
}
