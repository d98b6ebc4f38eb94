namespace DebugTools;

/// <summary>Tools for developers. They are no part of a release.</summary>
public sealed class DebugsInstaller : Installer
{
    public override void Install(Bindings bind)
    {
        bind.On<AppStartSignal>().Calls<SceneTransitionController>((scenes, _) => scenes.LoadAndActivate(SceneNames.Debugs));
        bind.Single<ModelDumper>();
        bind.Single<ModelDumpRegistrator<ApplicationState>>().AsInterfaces();
        bind.Single<ModelDumpRegistrator<IPlayerGlobalData>>().AsInterfaces();
        bind.Signal<DumpModelsSignal>().Calls<ModelDumper>((dumper, _) => dumper.Dump());
    }
}
