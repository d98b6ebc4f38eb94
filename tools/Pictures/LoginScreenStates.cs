using Components.LoginScreen;
using Core;

namespace Pictures;

internal static class LoginScreenStates
{
    public static readonly SceneStates States = new(SceneNames.LoginScreen,
        ("default", studio => Show(studio, LoginScreenState.Default)),
        ("known", studio =>
        {
            studio.Run(() => studio.Get<LoginScreenModel>(SceneNames.LoginScreen).Guest.Value = new KnownGuest("Marina of the Pier", "avatars/cat.png"));
            Show(studio, LoginScreenState.Default);
        }),
        ("connecting", studio => Show(studio, LoginScreenState.Connecting)),
        ("authentication", studio => Show(studio, LoginScreenState.Authentication)));

    private static void Show(Studio studio, LoginScreenState state)
    {
        studio.Run(() => studio.Get<LoginScreenModel>(SceneNames.LoginScreen).LoginScreenState.Value = state);
        studio.Passes(1);
    }
}
