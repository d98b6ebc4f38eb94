namespace Components.Ranking;

/// <summary>What the player does in the popup.</summary>
public sealed class RankingActionSource : ScopedCompletionSource<RankingActionSource.Action>
{
    public enum Action { Exit = 0 }
}

/// <summary>The popup from its showing until it is closed. However it ends, the scene goes with it, unless it is opened anew meanwhile.</summary>
public sealed class RankingPopupSequence(
    DeactivateLoadedSceneAsyncChain deactivateScene, UnloadSceneCommand unloadScene, RankingActionSource actionSource, SceneTransitionController scenes)
    : IRankingPopupSequence
{
    public async Task Execute(CancellationToken token)
    {
        try
        {
            actionSource.Initialize(token);
            await actionSource.Task;
        }
        finally
        {
            if (!token.IsCancellationRequested)
                await deactivateScene.Execute(SceneNames.RankingPopup, CancellationToken.None);
            if (!scenes.IsInSight(SceneNames.RankingPopup))
                await unloadScene.Execute(SceneNames.RankingPopup, CancellationToken.None);
        }
    }
}
