namespace Components.MessageBox;

/// <summary>Covers everything while the client waits for the connection, a room or a friend.</summary>
[Scene(SceneNames.Reconnect)]
public sealed class ReconnectScene : ShownScene
{
    private LoaderMessageView _view = null!;
    private PushButton _leave = null!;

    protected override void Build(Node root)
    {
        // What lies below can't be pressed from the first moment on, before anything is seen of the box.
        var catcher = root.Canvas(Layers.Reconnect, "Catcher");
        catcher.Node.Hit = true;
        var canvas = root.Canvas(Layers.Reconnect);
        var group = canvas.Node.Add<Group>();
        canvas.Backdrop("Dim").Dim();
        var box = canvas.Page.Child("Box").Centre(720, 340);
        box.Panel(Plates.Dark);
        var spinner = box.Child("Spinner").Centre(180, 180, up: 45).Add(new LoaderAnimator { HasDie = true });
        var message = box.Child("Message").Fasten(Anchors.Bottom, 0, 66, 640, 64).Label("", Letters.HeadingOnDark);

        // A friend may take his time; for all else there is nothing to do but wait.
        _leave = box.CloseButton().Sounding();

        _view = new LoaderMessageView(message, spinner);
        ShownBy(root.Add(new FadeOutActivity(group, catcher, canvas) { Patience = 0.3 }));
    }

    protected override void Install(Bindings bind)
    {
        base.Install(bind);
        bind.Install(new MessageBoxInstaller(_view));
        bind.Single<LeaveWaitingPresenter>().AsInterfaces().With(_leave);
    }
}

public sealed class LeaveWaitingPresenter(PushButton leave, ApplicationState applicationState, Signals signals) : DisposablePresenter, IInitialize
{
    public void Initialize()
    {
        leave.Clicked += () => signals.Fire(HardwareBackPressSignal.Instance);
        disposables.Add(applicationState.IsWaitingForFriendReactive.Subscribe(waits => leave.Node.Active = waits));
    }
}
