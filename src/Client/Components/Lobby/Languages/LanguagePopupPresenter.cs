namespace Components.Lobby;

/// <summary>A row was clicked.</summary>
public sealed record SelectLanguageSignal(Language language);

public sealed class LanguagePopupPresenter(LanguagesModel languages, LanguagePopupView view, Signals signals) : DisposablePresenter, IInitialize
{
    public void Initialize()
    {
        view.OkButton.Clicked += () => signals.Fire<SetNewLanguageSignal>();
        view.CloseButton.Clicked += () => signals.Fire(HardwareBackPressSignal.Instance);
        disposables.Add(languages.SelectedLanguage.Subscribe(view.SetCurrentLanguage));
        foreach (var item in view.LanguageViewItems)
            item.OnClicked += language => signals.Fire(new SelectLanguageSignal(language));
    }
}
