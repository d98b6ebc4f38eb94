namespace Components.Tutorials;

/// <summary>The host over any screen: he speaks, points at one thing, and the rest lies in the dark.</summary>
[Scene(SceneNames.Tutorial_Overlay)]
public sealed class TutorialOverlayScene : ShownScene
{
    private TutorialViewManager _view = null!;

    protected override void Build(Node root)
    {
        var canvas = root.Canvas(Layers.Tutorial);
        _view = canvas.Node.Add(new TutorialViewManager(canvas));
        ShownBy(root.Add(new CanvasActivity(canvas)));
    }

    protected override void Install(Bindings bind)
    {
        base.Install(bind);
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
