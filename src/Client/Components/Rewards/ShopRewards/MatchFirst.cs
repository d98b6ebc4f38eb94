using Protocol.Realtime;

namespace Components.ShopRewards;

internal static class MatchFirst
{
    /// <summary>A friend's invitation doesn't wait for long, and whoever is on his way to a match comes back from it. What he was given is shown then.</summary>
    public static bool IsMatchFirst(this SceneTransitionController scenes, RealtimeClient client) =>
        scenes.IsInSight(SceneNames.GameInvitation) || scenes.Stays(SceneNames.Reconnect) || client.InRoom;
}
