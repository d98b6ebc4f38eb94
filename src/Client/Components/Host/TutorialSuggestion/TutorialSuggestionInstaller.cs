namespace Components.TutorialSuggestion;

public sealed class TutorialSuggestionInstaller(TutorialSuggestionView view) : Installer
{
    public override void Install(Bindings bind)
    {
        bind.Instance(view);
        bind.Single<TutorialSuggestionPresenter>().AsInterfaces();
        bind.New<FillPlayerInfoCommand>();
        bind.New<SkipTutorialCommand>();
        bind.On<SceneActivatedSignal>().Here()
            .Runs<FillPlayerInfoCommand>()
            .Does(container => container.Get<TutorialSuggestionView>().Animate());
        bind.Signal<SkipSignal>().Runs<SkipTutorialCommand>();
        // Whoever goes on without an answer is in the lobby.
        bind.On<HardwareBackPressSignal>().Closes<SkipTutorialCommand>();
    }
}
