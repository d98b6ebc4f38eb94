using Core;

namespace Pictures;

/// <summary>The shop's three sides.</summary>
internal static class ShopStates
{
    public static readonly SceneStates States = new(SceneNames.Shop_Main,
        ("special", studio => Open(studio, SetShopSectionSignal.SpecialSection)),
        ("bank", studio => Open(studio, SetShopSectionSignal.BankSection)),
        ("shop", studio => Open(studio, SetShopSectionSignal.ShopSection)),
        ("shop-end", studio =>
        {
            Open(studio, SetShopSectionSignal.ShopSection);
            studio.Fire(new SetShopFocusCategorySignal { FocusCategory = "vip status" });
            studio.Passes(0.6);
        }),
        ("bank-end", studio =>
        {
            Open(studio, SetShopSectionSignal.BankSection);
            studio.Fire(new SetShopFocusCategorySignal { FocusCategory = "shop/chests" });
            studio.Passes(0.6);
        }),
        ("rules", studio =>
        {
            Open(studio, SetShopSectionSignal.ShopSection);
            studio.Press(SceneNames.Shop_Main, "Info");
            studio.Passes(0.6);
        }));

    private static void Open(Studio studio, SetShopSectionSignal section)
    {
        LobbyStates.Enter(studio);
        ServerNews.TellStore(studio);
        studio.Run(() => studio.Get<Components.Shop.ShopModel>().TimerToReset = 40_200);
        studio.Fire(section);
        studio.Fire(SceneNames.Lobby_Bars, new ShopSignal());
        studio.Passes(2);
    }
}
