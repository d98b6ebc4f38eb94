namespace Core;

public static class PopupsOverLobby
{
    /// <summary>
    /// Shows a popup over the lobby until it is closed. Meanwhile the lobby's own commands are refused; afterwards they aren't,
    /// unless the popup has led the player elsewhere.
    /// </summary>
    public static async Task ShowOverLobby(
        this SceneTransitionController scenes, string popup, IContextManager contexts, ISceneAwaiter awaiter, CancellationToken token)
    {
        contexts.DeactivateContext(ExecutionContext.Lobby);
        var gone = awaiter.WaitForDeactivateScene(popup, token);
        scenes.LoadAndActivate(popup);
        await gone;
        if (scenes.IsActive(SceneNames.Lobby_Main))
            contexts.ActivateContext(ExecutionContext.Lobby);
    }
}
