using Components.Shop;
using Core;
using Protocol.Lobby;
using Protocol.Messages;
using Server.Settings;

namespace Pictures;

internal static class PurchaseSheetStates
{
    public static readonly SceneStates States = new(SceneNames.PurchaseSheet,
        ("gold", studio => Ask(studio, "net.morvanta.dobrix.gold550")),
        ("pass", studio => Ask(studio, "net.morvanta.dobrix.goldenpass")));

    private static void Ask(Studio studio, string product)
    {
        LobbyStates.Enter(studio);
        ServerNews.TellStore(studio);
        studio.Run(() => studio.Get<ServerResponseCache>().EventReceived(ServerEvent.Of(new SeasonNews(ServerSettings.Read(SettingsFolder.Default).Season.Season))));
        studio.Run(() => { _ = studio.Get<PurchaseSheet>().Ask(studio.Get<StoreCatalogue>().Find(product)!); });
        studio.Passes(1.5);
    }
}
