namespace Components.Lobby;

[Scene(SceneNames.Popup_Languages)]
public sealed class LanguagePopupScene() : PopupScene(860, 1330, up: -5)
{
    protected override Installer Build(Node popup, Canvas canvas)
    {
        popup.Child("Ribbon").Fasten(Anchors.Top, 0, 6, 600, 112).Ribbon(Ramp.Purple, Captions.Settings.Language, 64);
        var rows = Enum.GetValues<Language>()
            .Select((language, i) => popup.Child($"{language}").Place(48, 114 + 142 * i, 764, 124).Add(new LanguageItemView(language)));
        return new LanguagePopupInstaller(new LanguagePopupView
        {
            LanguageViewItems = [.. rows],
            OkButton = popup.Child("Ok").Place(50, 1142, 760, 130).PushButton(Ramp.Green, Captions.Languages.Ok, 64).Sounding(Sounds.ButtonPlasticClick).ByEnter(),
            CloseButton = popup.CloseButton().Sounding(),
        });
    }
}
