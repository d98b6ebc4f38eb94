using Components.Lobby;

namespace Components.Collection;

/// <summary>What the collection and the look at one of its items share.</summary>
public sealed class SharedCollectionInstaller : Installer
{
    public override void Install(Bindings bind)
    {
        bind.Single<CollectionModel>();
        bind.Single<SelectCollectionItemCommand>();
        bind.Hears<HandleCollectionInfoCommand>();
        bind.Hears<HandleEnableCollectionItemCommand>();
        bind.On<PlayerLeftSignal>().Calls<CollectionModel>((collection, _) => collection.Replace([]));
    }
}

public sealed class CollectionInstaller(CollectionScreen screen, Canvas canvas) : Installer
{
    public override void Install(Bindings bind)
    {
        bind.Instance(screen);
        bind.Single<CanvasRegisteringComponent>().AsInterfaces().With(canvas);
        bind.Single<CollectionInfoCommand>();
        bind.Single<SetCollectionCategoryCommand>();
        bind.Single<ShowCollectionItemPreviewCommand>();
        bind.Single<ShowCollectionItemPreviewChain>();
        bind.Single<CollectionPresenter>().AsInterfaces();

        bind.On<SceneActivatedSignal>().Here().Runs<CollectionInfoCommand>();
        // The question may have gone down with the connection.
        bind.On<RestoredConnectionSignal>().Runs<CollectionInfoCommand>();
        // A chest may have opened over it.
        bind.On<SceneDeactivatedSignal>().About(SceneNames.ChestOpening).Runs<CollectionInfoCommand>();
        bind.On<SceneActivatedSignal>().Here().Does(container => container.Signals.Fire(SetBottomBarButtonSignal.Collection));
        bind.Signal<SetCollectionCategorySignal>().Calls<SetCollectionCategoryCommand>((command, signal) => command.Run(signal.Category));
        bind.Signal<ShowCollectionItemPreviewSignal>().Calls((container, signal) =>
        {
            container.Get<CollectionModel>().CurrentItemPreviewId = signal.Id;
            container.Get<ShowCollectionItemPreviewChain>().Run();
        });
    }
}

public sealed class CollectionPreviewInstaller(PreviewView view) : Installer
{
    public override void Install(Bindings bind)
    {
        bind.Instance(view);
        bind.Single<CollectionPreviewPresenter>().AsInterfaces();
        bind.Single<MarkAsSeenCollectionItemCommand>();
        bind.Single<EscapeCollectionItemPreviewCommand>();
        bind.Signal<SelectCollectionItemSignal>().Runs<SelectCollectionItemCommand>();
        bind.On<HardwareBackPressSignal>().Closes<EscapeCollectionItemPreviewCommand>();
        bind.On<SceneActivatedSignal>().Here().Runs<MarkAsSeenCollectionItemCommand>();
        bind.On<SceneDeactivatedSignal>().Here().Calls<PreviewView>((preview, _) => preview.Stage.Clear());
    }
}
