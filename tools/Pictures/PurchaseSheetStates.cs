using Components.Shop;
using Core;

namespace Pictures;

internal static class PurchaseSheetStates
{
    public static readonly SceneStates States = new(SceneNames.PurchaseSheet,
        ("gold", studio => Ask(studio, "net.morvanta.dobrix.gold550")));

    private static void Ask(Studio studio, string product)
    {
        LobbyStates.Enter(studio);
        ServerNews.TellStore(studio);
        studio.Run(() => { _ = studio.Get<PurchaseSheet>().Ask(studio.Get<StoreCatalogue>().Find(product)!); });
        studio.Passes(1.5);
    }
}
