using Components.LoginScreen;

namespace Components.SocialManagement;

[Scene(SceneNames.SignInSheet)]
public sealed class SignInSheetScene : ShownScene
{
    private SignInSheetView _view = null!;

    protected override void Build(Node root)
    {
        var canvas = root.Canvas(Layers.Messages);
        var group = canvas.Node.Add<Group>();
        canvas.Backdrop("Dim").Dim();

        var popup = canvas.Page.Child("Popup").Centre(900, 830);
        popup.Panel(Plates.Cream);
        popup.Child("Title").Fasten(Anchors.Top, 0, 4, 640, 120).Ribbon(Ramp.Purple, Captions.SignIn.Title, 56);
        _view = new SignInSheetView
        {
            Sign = popup.Child("Sign").Place(370, 110, 160, 160).Picture(Art.SignIn.Facebook),
            Text = popup.Child("Text").Place(70, 290, 760, 180).Label("", Letters.Body, Fit.Wrap),
            Guest = popup.Child("Guest").Place(70, 478, 760, 110).Label("", Letters.Caption.Sized(34), Fit.Wrap),
            SignIn = popup.Child("SignIn").Place(70, 610, 440, 140).PushButton(Ramp.Green, Captions.SignIn.Accept, 46).Sounding().ByEnter(),
            Cancel = popup.Child("Cancel").Place(540, 610, 290, 140).PushButton(Ramp.Cream, Captions.SignIn.Cancel, 40).Sounding(),
        };

        ShownBy(root.Add(new PopupActivity(popup, group)));
    }

    protected override void Install(Bindings bind)
    {
        base.Install(bind);
        bind.Instance(_view);
        bind.Single<SignInSheetPresenter>().AsInterfaces();
        bind.Question<SignInSheet, AuthType>();
    }
}

public sealed class SignInSheetView
{
    public required Image Sign { get; init; }
    public required Label Text { get; init; }

    /// <summary>Whoever plays here without an account isn't lost by it.</summary>
    public required Label Guest { get; init; }
    public required PushButton SignIn { get; init; }
    public required PushButton Cancel { get; init; }
}

/// <summary>Says in whose place the sheet stands, and hands on what the player chose.</summary>
public sealed class SignInSheetPresenter(SignInSheet sheet, SignInSheetView view, Signals signalBus, Pictures pictures, Terms terms, IRepository repository)
    : DisposablePresenter(signalBus), IInitialize
{
    public void Initialize()
    {
        view.SignIn.Clicked += () => sheet.Answer(true);
        view.Cancel.Clicked += () => sheet.Answer(false);
        SubscribeToSignal<ActivateSceneSignal>(signal =>
        {
            if (signal.SceneName == SceneNames.SignInSheet)
                Show(sheet.Subject);
        });
    }

    private void Show(AuthType service)
    {
        var (sign, name) = service.Service()!.Value;
        view.Sign.Sprite = pictures[sign];
        view.Text.Term(Captions.SignIn.Text, name);
        var guest = repository.TryGet<KnownGuest>(PersistentStorageKeys.KnownGuest, out var known) ? known : null;
        view.Guest.Node.Active = guest != null;
        // It may be a name with signs that mean something in texts.
        view.Guest.Plain = guest == null ? "" : terms.Text(Captions.SignIn.Guest, guest.Name);
    }
}
