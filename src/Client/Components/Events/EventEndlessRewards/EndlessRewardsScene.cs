namespace Components.Events.EndlessRewards;

[Scene(SceneNames.Event_EndlessRewards)]
public sealed class EndlessRewardsScene : ShownScene
{
    private EndlessRewardsView _view = null!;
    private Node _skin = null!;

    protected override void Build(Node root)
    {
        var canvas = root.Canvas(Layers.Popups);
        var sea = canvas.Backdrop("Sea");
        sea.Panel(EndlessRewardsPlates.Sea);
        sea.Hit = true;
        var page = canvas.Page;
        _skin = page.Child("Skin").Fill();
        var content = page.Child("Pier").Fill();
        var loader = page.Child("Loader").Centre(180, 180);
        loader.Spinner();
        _view = content.Add(new EndlessRewardsView { Head = new EventHead(page, EventRamps.Pier, Captions.EndlessRewards.Name), Loader = loader });
        // How it works is seen at once.
        _view.Head.Info.Node.Active = false;
        ShownBy(root.Add(new FadeOutActivity(canvas.Node.Add<Group>(), canvas)));
    }

    protected override void Install(Bindings bind)
    {
        base.Install(bind);
        bind.Install(new EndlessRewardsInstaller(_view, _skin));
    }
}

public sealed class EndlessRewardsInstaller(EndlessRewardsView view, Node skin) : Installer
{
    public override void Install(Bindings bind)
    {
        bind.Instance(view);
        bind.Single<SceneSkinLoader<EndlessRewardsSkin>>().AsAll().With(skin);
        bind.Single<EndlessRewardsPresenter>().AsInterfaces();
        bind.EventSequence<IEventEndlessRewardsMainSequence, EndlessRewardsMainSequenceChain, EndlessRewardsActionSource, EndlessRewardsAction>(back: EndlessRewardsAction.Back);
    }
}
