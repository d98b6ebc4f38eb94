namespace Components.Events.EndlessRewards;

[Scene(SceneNames.Event_EndlessRewards)]
public sealed class EndlessRewardsScene() : ScreenScene(Layers.Popups)
{
    protected override Installer Build(Node page, Canvas canvas)
    {
        var sea = canvas.Backdrop("Sea");
        sea.Panel(EndlessRewardsPlates.Sea);
        sea.Hit = true;
        var skin = page.Child("Skin").Fill();
        var content = page.Child("Pier").Fill();
        var loader = page.Child("Loader").Centre(180, 180);
        loader.Spinner();
        var view = content.Add(new EndlessRewardsView { Head = new EventHead(page, EventRamps.Pier, Captions.EndlessRewards.Name), Loader = loader });
        // How it works is seen at once.
        view.Head.Info.Node.Active = false;
        return new EndlessRewardsInstaller(view, skin);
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
