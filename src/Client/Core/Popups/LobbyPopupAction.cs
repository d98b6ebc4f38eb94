namespace Core;

/// <summary>The usual popup that shows itself: a scene of its own, once whatever makes it due has happened.</summary>
public abstract class LobbyPopupAction(string sceneName, SceneTransitionController scenes, ISceneAwaiter awaiter, IContextManager contexts, Clock clock) : IEventAction
{
    public abstract LobbyTurn Turn { get; }

    public abstract bool IsReady();

    public virtual Task WaitUntilReady(CancellationToken token) => clock.Until(IsReady, token);

    /// <summary>Ends when the popup is gone. Until then the lobby's own commands are refused.</summary>
    public virtual async Task Execute(CancellationToken token)
    {
        if (!IsReady())
            return;
        Consume();
        contexts.DeactivateContext(ExecutionContext.Lobby);
        var gone = awaiter.WaitForDeactivateScene(sceneName, token);
        scenes.LoadAndActivate(sceneName);
        await gone;
        contexts.ActivateContext(ExecutionContext.Lobby);
    }

    /// <summary>Takes note that the popup is shown now, so that it isn't ready again.</summary>
    protected abstract void Consume();
}
