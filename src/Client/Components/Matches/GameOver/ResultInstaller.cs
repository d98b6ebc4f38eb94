namespace Components.GameOver;

/// <summary>What all result screens do: read the result when they are shown, and lead on.</summary>
/// <typeparam name="TPresenter">Shows the result.</typeparam>
/// <typeparam name="THandler">Reads it.</typeparam>
/// <typeparam name="TOnward">Leads to where another match is awaited.</typeparam>
internal sealed class ResultInstaller<TPresenter, THandler, TOnward>(ExecutionContext context) : Installer
    where TPresenter : ResultPresenter
    where THandler : IRunnable
    where TOnward : IRunnable
{
    public override void Install(Bindings bind)
    {
        bind.Single<TPresenter>().AsAll();
        bind.Single<THandler>();
        bind.Single<BackToGameCommand>().With(bind.SceneName, context);
        bind.Single<BackToMenuCommand>().With(bind.SceneName, context);
        bind.Single<PlayAgainCommand>().With(bind.SceneName);
        bind.Single<PlayAgainChain<TOnward>>();

        bind.On<ActivateSceneSignal>().Here().Does(container =>
        {
            container.Get<SceneTransitionController>().LoadAndActivate(SceneNames.Lobby_Background);
            container.Signals.Fire(ChangeLobbyBlurSignal.Blur);
        });
        bind.On<SceneActivatedSignal>().Here().Does(ShowResult);
        bind.On<SceneDeactivatedSignal>().Here().Calls<TPresenter>((presenter, _) => presenter.Reset());
        bind.Signal<BackSignal>().Runs<BackToMenuCommand>();
        bind.Signal<PlayAgainSignal>().Runs<PlayAgainChain<TOnward>>();
        bind.On<HardwareBackPressSignal>().Unhandled().Calls<TPresenter>((presenter, press) => presenter.PressBackKey(press));
    }

    private static void ShowResult(Container container) => container.Get<THandler>().Run(_ =>
    {
        var presenter = container.Get<TPresenter>();
        if (presenter.IsAnimating)
            return;
        presenter.ShowButtonsOnly();
        container.Signals.Fire(presenter.WordWithoutResult);
    });
}
