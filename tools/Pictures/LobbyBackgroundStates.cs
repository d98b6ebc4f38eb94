using Core;

namespace Pictures;

internal static class LobbyBackgroundStates
{
    public static readonly SceneStates States = new(SceneNames.Lobby_Background,
        ("still", studio => Alone(studio)),
        ("ferry", studio => Alone(studio, SetActiveLobbyAnimationSignal.Enabled, seconds: 9)),
        ("gulls", studio => Alone(studio, SetActiveLobbyAnimationSignal.Enabled, seconds: 45)),
        ("grey", studio => Alone(studio, ChangeLobbyBackgroundSignal.Grayscale)),
        ("blurred", studio => Alone(studio, ChangeLobbyBlurSignal.Blur)));

    private static void Alone(Studio studio, object? signal = null, double seconds = 1)
    {
        studio.Hides(SceneNames.LoginScreen);
        if (signal != null)
            studio.Fire(signal);
        studio.Passes(seconds);
    }
}
