namespace Components.Lobby;

[Scene(SceneNames.Popup_Languages)]
public sealed class LanguagePopupScene : Scene
{
    private LanguagePopupView _view = null!;
    private PopupActivity _activity = null!;

    protected override void Build(Node root)
    {
        var canvas = root.Canvas(Layers.Popups);
        var blur = canvas.Backdrop("Blur").Add<BlurredBackground>();

        var popup = canvas.Page.Child("Popup").Centre(860, 1330, 0, -5);
        popup.Panel(Plates.Cream);
        popup.Hit = true;
        popup.Child("Ribbon").Fasten(Anchors.Top, 0, 6, 600, 112).Ribbon(Ramp.Purple, Captions.Settings.Language, 64);
        var rows = Enum.GetValues<Language>()
            .Select((language, i) => popup.Child($"{language}").Place(48, 114 + 142 * i, 764, 124).Add(new LanguageItemView(language)));

        _view = new LanguagePopupView
        {
            LanguageViewItems = [.. rows],
            OkButton = popup.Child("Ok").Place(50, 1142, 760, 130).PushButton(Ramp.Green, Captions.Languages.Ok, 64).Sounding(Sounds.ButtonPlasticClick).ByEnter(),
            CloseButton = popup.CloseButton().Sounding(),
        };
        _activity = root.Add(new PopupActivity(popup, canvas.Node.Add<Group>(), blur));
        root.Add(new DefaultSceneActiveState(_activity));
    }

    protected override void Install(Bindings bind)
    {
        bind.Install(new SceneSetupInstaller(_activity));
        bind.Install(new LanguagePopupInstaller(_view));
    }
}
