namespace Components.Tutorials;

/// <summary>The host over any screen: he speaks, points at one thing, and the rest lies in the dark.</summary>
[Scene(SceneNames.Tutorial_Overlay)]
public sealed class TutorialOverlayScene : Scene
{
    private TutorialViewManager _view = null!;
    private CanvasActivity _activity = null!;

    protected override void Build(Node root)
    {
        var canvas = root.Canvas(Layers.Tutorial);
        _view = canvas.Node.Add(new TutorialViewManager(canvas));
        _activity = root.Add(new CanvasActivity(canvas));
        root.Add(new DefaultSceneActiveState(_activity));
    }

    protected override void Install(Bindings bind)
    {
        bind.Install(new SceneSetupInstaller(_activity));
        bind.Install(new TutorialsInstaller(_view));
    }
}

public sealed class TutorialsInstaller(TutorialViewManager view) : Installer
{
    public override void Install(Bindings bind)
    {
        bind.Instance(view);
        bind.Single<SceneLinkingInteractionSystem>();
        bind.Single<TutorialsPresenter>().AsInterfaces();
        bind.Single<TutorialsModel>();
        bind.Single<TutorialsActionSource>();
        bind.Single<TutorialStageSetupCommand>();
        bind.Single<TutorialStageAftermathCommand>();
        bind.Single<TutorialInputLoopChain>();
        bind.Single<ITutorialsSystemSequenceChain, TutorialsSystemSequenceChain>();
        bind.Provides<ITutorialsSystemSequenceChain>();
        bind.Single<ITutorialDisableSceneCommand, TutorialDisableTutorialSceneCommand>();
        bind.Provides<ITutorialDisableSceneCommand>();
    }
}
