using Core;

namespace Pictures;

internal static class MessageBoxStates
{
    public static readonly SceneStates Reconnect = new(SceneNames.Reconnect,
        ("reconnecting", studio => studio.Opens(SceneNames.Reconnect)));

    public static readonly SceneStates Loader = new(SceneNames.Loader,
        ("default", studio => studio.Opens(SceneNames.Loader)));
}
