using Components.SocialManagement;

namespace Components.Lobby;

public sealed class LobbySettingsPresenter(
    MenuSettingsView view,
    Settings model,
    Signals signals,
    ApplicationSettings settings,
    IReactivePlayerGlobalData player,
    LanguagesModel languages,
    AccountDeletionRequest accountDeletion,
    ILoadingIndicator loadingIndicator,
    ClientOptions options,
    App app,
    Prefs prefs) : DisposablePresenter, IInitialize
{
    private readonly ExitSettingsSignal _exit = new();
    private readonly LogoutSignal _logout = new();
    private readonly RulesSignal _rules = new();
    private readonly LanguageSignal _language = new();
    private readonly StartTutorialSignal _startTutorial = new();

    public void Initialize()
    {
        disposables.Add(view.MusicSwitcher.Joins(settings.MusicReactive, on => settings.MusicOn = on));
        disposables.Add(view.SoundSwitcher.Joins(settings.SoundsReactive, on => settings.SoundsOn = on));
        disposables.Add(model.BackInteractable.Subscribe(active => view.BackButtonRaycastActive = active));
        disposables.Add(player.AccType.Subscribe(type => view.SetAccountState((AuthType)type)));
        disposables.Add(player.PlayerId.Subscribe(view.SetPlayerIDText));
        disposables.Add(languages.CurrentLanguage.Subscribe(view.LanguageButtonView.SetLanguageView));
        view.SetVersion(app.Version);

        view.BackButton.Clicked += () => signals.Fire(_exit);
        view.LoginButton.Clicked += () => signals.Fire(_logout);
        view.RulesButton.Clicked += () => signals.Fire(_rules);
        view.LanguageButton.Clicked += () => signals.Fire(_language);
        view.TutorialButton.Clicked += () => signals.Fire(_startTutorial);
        view.TermsButton.Clicked += () => app.Open(options.TermsPage);
        view.PolicyButton.Clicked += () => app.Open(options.PolicyPage);
        view.DeleteAccountButton.Clicked += () => signals.Fire(SystemMessageConfigurationSignal.AccountDeletion);
    }

    /// <summary>The player has confirmed. Only when the server has too does the client forget him.</summary>
    public async Task AccountDeletionRequest()
    {
        await loadingIndicator.Show(CancellationToken.None);
        var isDeleted = await accountDeletion.PostRequest();
        await loadingIndicator.Hide(CancellationToken.None);
        if (!isDeleted)
        {
            signals.Fire(SystemMessageConfigurationSignal.AccountNotDeleted);
            return;
        }
        prefs.Delete(PersistentStorageKeys.UserLaunchedTheGame);
        prefs.Delete(PersistentStorageKeys.LobbyVisited);
        signals.Fire(_logout);
    }
}
