using Protocol.Realtime;

namespace Components.ShopRewards;

internal static class MatchFirst
{
    /// <summary>A friend's invitation doesn't wait for long, and whoever is on his way to a match comes back from it. What he was given is shown then.</summary>
    public static bool IsMatchFirst(this SceneTransitionController scenes, RealtimeClient client) =>
        // Who sits at a table has no room while his connection is lost, and after the match only the table leads on to the result.
        scenes.IsInSight(SceneNames.GameInvitation) || scenes.Stays(SceneNames.Reconnect) || scenes.Stays(SceneNames.Game) || client.InRoom;
}
