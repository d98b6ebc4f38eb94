namespace Components.RedesignPopup;

/// <summary>What the player does in the popup.</summary>
public sealed class RedesignActionSource : ScopedCompletionSource<RedesignActionSource.Action>
{
    public enum Action { Exit = 0 }
}

public sealed class RedesignPresenter(RedesignPopupView view, RedesignActionSource actionSource) : IInitialize
{
    public void Initialize() => view.CloseButton.Clicked += () => actionSource.TrySetResult(RedesignActionSource.Action.Exit);
}

/// <summary>The popup from its showing until it is closed. However it ends, the scene goes with it.</summary>
public sealed class RedesignPopupSequence(
    DeactivateLoadedSceneAsyncChain deactivateScene, UnloadSceneCommand unloadScene, RedesignActionSource actionSource) : IRedesignPopupSequence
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
            await deactivateScene.Execute(SceneNames.RedesignPopup, CancellationToken.None);
            await unloadScene.Execute(SceneNames.RedesignPopup, CancellationToken.None);
        }
    }
}
