using Core;

namespace Pictures;

internal static class MessageBoxStates
{
    public static readonly SceneStates Reconnect = new(SceneNames.Reconnect,
        ("reconnecting", studio => studio.Opens(SceneNames.Reconnect)),
        ("waiting-for-friend", studio =>
        {
            studio.Run(() => studio.Get<ApplicationState>().IsWaitingForFriend = true);
            studio.Opens(SceneNames.Reconnect);
            studio.Fire(() => new SetTextForMessageBoxSignal(ScriptLocalization.waiting_for_friend));
            studio.Passes(0.4);
        }));

    public static readonly SceneStates Loader = new(SceneNames.Loader,
        ("default", studio => studio.Opens(SceneNames.Loader)));
}
