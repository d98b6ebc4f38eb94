namespace Components.ShopRewards;

/// <summary>What the player sees before anything that he was given.</summary>
public sealed class BeforeGifts(SceneTransitionController scenes, IContextManager contexts, IConnectionTasks connection, ApplicationState state)
{
    /// <summary>
    /// Gifts and chests wait: a friend doesn't for long, a message is to be read first, the login screen leads on to the lobby, and whoever
    /// is in a match or on his way to one comes back from it.
    /// </summary>
    public bool IsThere => state.IsLobbyPopupOpen || connection.IsRoomWanted || scenes.Stays(SceneNames.Reconnect) || scenes.IsInSight(SceneNames.GameInvitation)
        || scenes.IsInSight(SceneNames.SystemMessage) || contexts.TopContext == ExecutionContext.LoginScreen;
}
