using Components.LoginScreen;
using Components.SocialManagement;
using Core;
using Engine;

namespace Pictures;

internal static class SignInSheetStates
{
    public static readonly SceneStates States = new(SceneNames.SignInSheet,
        ("facebook", studio => Show(studio, AuthType.FB)),
        ("google-play-games", studio => Show(studio, AuthType.GPGS)));

    private static void Show(Studio studio, AuthType service)
    {
        studio.Run(() => studio.Get<IRepository>().Set(PersistentStorageKeys.KnownGuest, new KnownGuest("Player 1001", "")));
        studio.Run(() => studio.Get<SignInSheet>().Ask(service).Detach());
        studio.Passes(1);
    }
}
