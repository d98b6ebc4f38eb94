using Components.Events.WelcomeChallenge;
using GameLogic;

namespace Components.GameOver;

public sealed class GameOverDuelGameInstaller(DuelResultView view) : Installer
{
    public override void Install(Bindings bind)
    {
        bind.Instance(view);
        bind.Instance(view.Buttons);
        bind.Instance(view.Widgets);
        bind.Single<GameResults>().AsAll();
        bind.Single<LeagueResults>();
        bind.Install(new ResultInstaller<GameOverDuelGamePresenter, HandleEndGameCommand, BackToSearchCommand>(ExecutionContext.DuelGameOver));
        bind.Single<BackToSearchCommand>();
        bind.Single<RematchCommand>();
        bind.Single<SetOpponentTypeCommand>();
        bind.Single<SetupGameOverDuelButtonsCommand>();

        // Events that have something to say about a duel bind it here as ITryShowWidgetCommand, in the order of their showing.
        bind.Single<ITryShowWidgetCommand, TryShowWelcomeChallengeWidgetCommand>();
        bind.Single<ShowEventWidgetsCommand>();

        bind.On<SceneActivatedSignal>().Here().Runs<SetOpponentTypeCommand>();
        bind.On<SceneActivatedSignal>().Here().Executes<SetupGameOverDuelButtonsCommand>();
        bind.Single<OnNetworkGameEventRunner<BackToGameCommand>>().AsInterfaces().With(NetworkCodes.Game.StartGameResponse);
        bind.Signal<RematchSignal>().Runs<RematchCommand>();
        bind.On<FailedNetworkTaskSignal>().Runs<BackToMenuCommand>();
        bind.On<GameInProgressSignal>().Runs<BackToGameCommand>();
        bind.Signal<ShowWidgetsSignal>().Calls<ShowEventWidgetsCommand>((command, _) => command.Execute(view.Widgets.Life).Detach());
        bind.Signal<AddFriendPopupSignal>().Calls<SceneTransitionController>((scenes, _) => scenes.LoadAndActivate(SceneNames.AddFriendPopup));
    }
}
