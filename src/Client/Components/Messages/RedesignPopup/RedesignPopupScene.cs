namespace Components.RedesignPopup;

/// <summary>Says once what is new where tables are chosen.</summary>
[Scene(SceneNames.RedesignPopup)]
public sealed class RedesignPopupScene() : PopupScene(900, 960, closesBeside: false)
{
    protected override Installer Build(Node popup, Canvas canvas)
    {
        popup.Child("Light").Fasten(Anchors.Top, 0, -250, 560, 560).Panel(Plates.Glow);
        popup.Child("Host").Fasten(Anchors.Top, 0, -260, 420, 420).Figure(Figures.Mascot.File, Figures.Mascot.Idle);
        popup.Child("Ribbon").Fasten(Anchors.Top, 0, -8, 640, 112).Ribbon(Ramp.Purple, Captions.News.Title, 60);
        popup.Child("Message").Place(70, 480, 760, 230).Term(Captions.News.Tables, Letters.Body.Sized(42), Fit.Wrap);
        var close = popup.Child("Close").Place(70, 740, 760, 150).PushButton(Ramp.Green, Captions.Message.Understood, 62).Sounding(Sounds.ButtonPlasticClick).ByEnter();
        return new RedesignPopupInstaller(new RedesignPopupView(close));
    }
}
