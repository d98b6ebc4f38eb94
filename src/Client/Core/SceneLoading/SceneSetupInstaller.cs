namespace Core;

/// <summary>Lets a scene answer when it is asked to show or hide itself, and gives it its scope. Every such scene installs it first.</summary>
public sealed class SceneSetupInstaller(ISceneActivity activity) : Installer
{
    public override void Install(Bindings bind)
    {
        bind.Instance(activity);
        bind.Single<SceneActivityChangedAction>().With(bind.SceneName);
        bind.Single<DeactivateSceneCommand>();
        bind.Single<ActivateSceneCommand>();
        bind.On<DeactivateSceneSignal>().Here().Calls<DeactivateSceneCommand>((command, signal) => command.Run(signal));
        bind.On<ActivateSceneSignal>().Here().Runs<ActivateSceneCommand>();
        bind.Single<SceneScopeCancellationSource>().As(typeof(SceneScopeCancellationSource), typeof(IDisposable));
    }
}
