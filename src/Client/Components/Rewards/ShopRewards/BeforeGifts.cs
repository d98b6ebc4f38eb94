namespace Components.ShopRewards;

/// <summary>What the player sees before anything that he was given.</summary>
public sealed class BeforeGifts(SceneTransitionController scenes, IConnectionTasks connection, ApplicationState state)
{
    /// <summary>A friend doesn't wait for long, a message is to be read first, and the login screen leads on to the lobby.</summary>
    private static readonly string[] _scenes = [SceneNames.GameInvitation, SceneNames.SystemMessage, SceneNames.LoginScreen];

    /// <summary>Gifts and chests wait. Whoever is in a match or on his way to one comes back from it.</summary>
    public bool IsThere => state.IsLobbyPopupOpen || connection.IsRoomWanted || scenes.Stays(SceneNames.Reconnect) || _scenes.Any(scenes.IsInSight);
}
