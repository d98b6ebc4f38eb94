using Components.AdsManagement;
using Core;

namespace Pictures;

internal static class AdvertSheetStates
{
    public static readonly SceneStates States = new(SceneNames.AdvertSheet,
        ("runs", studio => Run(studio, AdvertKind.Rewarded, 2.5)),
        ("earned", studio => Run(studio, AdvertKind.Rewarded, 7)),
        ("over", studio => Run(studio, AdvertKind.Interstitial, 5)));

    private static void Run(Studio studio, AdvertKind kind, double seconds)
    {
        LobbyStates.Enter(studio);
        studio.Run(() => studio.Get<TestAdvertService>().Show(kind));
        studio.Passes(seconds);
    }
}
