namespace Components.Ranking;

/// <summary>What the player does in the popup.</summary>
public sealed class RankingActionSource : ScopedCompletionSource<RankingActionSource.Action>
{
    public enum Action { Exit = 0 }
}

/// <summary>The popup from its showing until it is closed. However it ends, the scene goes with it.</summary>
public sealed class RankingPopupSequence(
    DeactivateLoadedSceneAsyncChain deactivateScene, UnloadSceneCommand unloadScene, RankingActionSource actionSource) : IRankingPopupSequence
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
            await deactivateScene.Execute(SceneNames.RankingPopup, CancellationToken.None);
            await unloadScene.Execute(SceneNames.RankingPopup, CancellationToken.None);
        }
    }
}
