namespace Components.ShopRewards;

internal static class MatchFirst
{
    /// <summary>A friend's invitation doesn't wait for long, and whoever is in a match or on his way to one comes back from it. What he was given is shown then.</summary>
    public static bool IsMatchFirst(this SceneTransitionController scenes, IConnectionTasks connection) =>
        scenes.IsInSight(SceneNames.GameInvitation) || scenes.Stays(SceneNames.Reconnect) || connection.IsRoomWanted;
}
