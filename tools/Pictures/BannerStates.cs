using Components.Banners;
using Components.Shop;
using Core;
using Engine;
using Protocol;
using Protocol.Lobby;

namespace Pictures;

/// <summary>The lobby's carousel, and its offers shown large.</summary>
internal static class BannerStates
{
    public static readonly SceneStates Large = new(SceneNames.Popup_LobbyBanners,
        ("starter", studio => Show(studio, ".starter")),
        ("goldenpass", studio => Show(studio, ".goldenpass")),
        ("viptrial", studio => Show(studio, "vip_trial")));

    /// <summary>With an event behind the offers.</summary>
    public static void Fill(Studio studio, int index)
    {
        LobbyStates.Enter(studio);
        ServerNews.Tell(studio);
        ServerNews.TellStore(studio);
        studio.Hears(new EventsNews([new EventEntry(5, EventTypeId.PiggyBank, EventStatus.Current, "piggy", 108_000)]));
        studio.Passes(1 + index * 5.7);
    }

    private static void Show(Studio studio, string product)
    {
        Fill(studio, 0);
        studio.Run(() =>
        {
            var item = studio.Get<ShopModel>().Categories.SelectMany(category => category.Items).First(one => one.ProductId.EndsWith(product, StringComparison.Ordinal));
            studio.Get<LargeBanner>().Show(item, CancellationToken.None).Detach();
        });
        studio.Passes(2);
    }
}
