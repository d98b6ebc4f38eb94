namespace Core;

/// <summary>Tells everybody that this scene is shown or hidden.</summary>
public sealed class SceneActivityChangedAction(string sceneName, Signals signalBus)
{
    private readonly SceneDeactivatedSignal _deactivatedSignal = new(sceneName);
    private readonly SceneActivatedSignal _activatedSignal = new(sceneName);

    public void OnSceneDeactivated() => signalBus.Fire(_deactivatedSignal);
    public void OnSceneActivated() => signalBus.Fire(_activatedSignal);
}
