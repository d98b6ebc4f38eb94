namespace Components.ShopRewards;

/// <summary>What the player sees before anything that he was given.</summary>
internal static class MatchFirst
{
    private static readonly string[] _news =
    [
        SceneNames.Popup_LevelUp, SceneNames.Popup_ClaimableReward, SceneNames.Popup_TournamentReward, SceneNames.Popup_LeagueReward, SceneNames.Popup_RateUs,
        SceneNames.Event_ProgressRewards, SceneNames.BP_SeasonOfferSmall_Popup,
    ];

    /// <summary>A friend's invitation doesn't wait for long, and whoever is in a match or on his way to one comes back from it. What he was given is shown then.</summary>
    public static bool IsMatchFirst(this SceneTransitionController scenes, IConnectionTasks connection) =>
        scenes.IsInSight(SceneNames.GameInvitation) || scenes.Stays(SceneNames.Reconnect) || connection.IsRoomWanted;

    /// <summary>He is about to press a popup that has shown itself in the lobby.</summary>
    public static bool IsNewsFirst(this SceneTransitionController scenes) => _news.Any(scenes.IsInSight);
}
