namespace Components.Events.Combomania;

[Scene(SceneNames.Event_Combomania_Main)]
public sealed class CombomaniaMainScene() : ScreenScene(Layers.Popups)
{
    /// <summary>Enough for the widest window.</summary>
    private const int SkiesBeside = 2;

    protected override Installer Build(Node page, Canvas canvas)
    {
        var evening = canvas.Backdrop("Evening");
        evening.Hit = true;
        evening.Panel(CombomaniaPlates.Evening);
        var sky = Enumerable.Range(-SkiesBeside, 2 * SkiesBeside + 1).Select(place => Sky(canvas.Page, place)).ToList();
        var skin = canvas.Page.Child("Skin").Fill();
        var view = new CombomaniaMainSceneView(sky, skin, new EventHead(canvas.Page, EventRamps.Combomania, Captions.Combomania.Name));
        return new CombomaniaMainInstaller(view);
    }

    /// <summary>Every other one is mirrored, so that they meet without a seam.</summary>
    private static Image Sky(Node page, int place)
    {
        var sky = page.Child("Sky").Fill(place * View.PageWidth - 1, 0, -place * View.PageWidth - 1, 0);
        sky.Scale = new Vector2(place % 2 == 0 ? 1 : -1, 1);
        return sky.Add(new Image { Covers = true, Shown = false });
    }
}

/// <summary>What is there whatever the run looks like, and room for its own look.</summary>
public sealed record CombomaniaMainSceneView(IReadOnlyList<Image> Sky, Node SkinParent, EventHead Head);

public sealed class CombomaniaMainInstaller(CombomaniaMainSceneView view) : Installer
{
    public override void Install(Bindings bind)
    {
        bind.Instance(view);
        bind.Single(_ => new SceneSkinLoader<CombomaniaLoadedSceneView>(view.SkinParent)).As(typeof(SceneSkinLoader<CombomaniaLoadedSceneView>), typeof(IDisposable));
        bind.Single<CombomaniaMainPresenter>().AsInterfaces();
        bind.Single<CombomaniaLeaderboardFlow>();
        bind.Single<EventInfo<IEventCombomaniaInfoSequence>>().With(SceneNames.Event_Combomania_Info, PersistentStorageKeys.Event_Combomania_DidShowInfo);
        bind.EventSequence<IEventCombomaniaMainSequence, CombomaniaMainSequence, CombomaniaMainActionSource, CombomaniaMainAction>(
            back: new CombomaniaMainAction(CombomaniaMainAction.Kind.Back));
    }
}

/// <param name="Level">Whose reward was pressed.</param>
public readonly record struct CombomaniaMainAction(CombomaniaMainAction.Kind What, int Level = 0)
{
    public enum Kind
    {
        Play,
        Info,
        Back,
        Claim,

        /// <summary>The time is up, or another one runs.</summary>
        Refresh,
    }
}

public sealed class CombomaniaMainActionSource : ScopedCompletionSource<CombomaniaMainAction>;

public sealed class CombomaniaMainPresenter(CombomaniaMainSceneView view, ActiveEvents events, CombomaniaMainActionSource actions) : DisposablePresenter, IInitialize
{
    public void Initialize()
    {
        view.Head.Back.Clicked += () => actions.TrySetResult(new CombomaniaMainAction(CombomaniaMainAction.Kind.Back));
        view.Head.Info.Clicked += () => actions.TrySetResult(new CombomaniaMainAction(CombomaniaMainAction.Kind.Info));
        if (events.Find(EventTypeId.ComboMania) is not { } combomania)
            return;
        var last = int.MaxValue;
        disposables.Add(combomania.TimeRemainingReactive.Subscribe(seconds =>
        {
            view.Head.Timer.Value = TimeSpan.FromSeconds(seconds);
            if (seconds == 0 || seconds > last)
                actions.TrySetResult(new CombomaniaMainAction(CombomaniaMainAction.Kind.Refresh));
            last = seconds;
        }));
    }
}
