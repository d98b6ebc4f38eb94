namespace Components.RedesignPopup;

/// <summary>Says once what is new where tables are chosen.</summary>
[Scene(SceneNames.RedesignPopup)]
public sealed class RedesignPopupScene : Scene
{
    private Canvas _canvas = null!;
    private RedesignPopupView _view = null!;
    private PopupActivity _activity = null!;

    protected override void Build(Node root)
    {
        _canvas = root.Canvas(Layers.Popups);
        var blur = _canvas.Backdrop("Blur").Add<BlurredBackground>();
        var popup = _canvas.Page.Child("Popup").Centre(900, 960);
        popup.Panel(Plates.Cream);
        popup.Hit = true;
        popup.Child("Light").Fasten(Anchors.Top, 0, -250, 560, 560).Panel(Plates.Glow);
        popup.Child("Host").Fasten(Anchors.Top, 0, -260, 420, 420).Figure(Figures.Mascot.File, Figures.Mascot.Idle);
        popup.Child("Ribbon").Fasten(Anchors.Top, 0, -8, 640, 112).Ribbon(Ramp.Purple, Captions.News.Title, 60);
        popup.Child("Message").Place(70, 480, 760, 230).Term(Captions.News.Tables, Letters.Body.Sized(42), Fit.Wrap);

        var close = popup.Child("Close").Place(70, 740, 760, 150).PushButton(Ramp.Green, Captions.Message.Understood, 62).Sounding(Sounds.ButtonPlasticClick).ByEnter();
        _view = new RedesignPopupView(close);
        _activity = root.Add(new PopupActivity(popup, _canvas.Node.Add<Group>(), blur));
        root.Add(new DefaultSceneActiveState(_activity));
    }

    protected override void Install(Bindings bind)
    {
        bind.Install(new SceneSetupInstaller(_activity));
        bind.Install(new RedesignPopupInstaller(_view, _canvas));
    }
}
