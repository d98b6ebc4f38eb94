using GameLogic;

namespace Components.GameOver;

public sealed partial class GameOverDuelGameInstaller(DuelResultView view) : Installer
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

        InstallWelcomeChallenge(bind);
        InstallHorseRace(bind);
        bind.Single<ShowEventWidgetsCommand>();
        bind.Signal<RewardsShownSignal>().Quiet();
        InstallCombomania(bind);

        bind.On<SceneActivatedSignal>().Here().Runs<SetOpponentTypeCommand>();
        bind.On<SceneActivatedSignal>().Here().Executes<SetupGameOverDuelButtonsCommand>();
        bind.Single<OnNetworkGameEventRunner<BackToGameCommand>>().AsInterfaces().With(NetworkCodes.Game.StartGameResponse);
        bind.Signal<RematchSignal>().Runs<RematchCommand>();
        bind.On<FailedNetworkTaskSignal>().Runs<BackToMenuCommand>();
        bind.On<GameInProgressSignal>().Runs<BackToGameCommand>();
        bind.Signal<ShowWidgetsSignal>().Calls<ShowEventWidgetsCommand>((command, _) => command.Execute(view.Widgets.Life).Detach());
        bind.Signal<AddFriendPopupSignal>().Calls<SceneTransitionController>((scenes, _) => scenes.LoadAndActivate(SceneNames.AddFriendPopup));
    }

    // Events that have something to say about a duel bind it as ITryShowWidgetCommand, in a further part of this class in
    // their own folder. They are shown in this order.
    partial void InstallWelcomeChallenge(Bindings bind);
    partial void InstallHorseRace(Bindings bind);

    /// <summary>What it offers comes at <see cref="RewardsShownSignal"/>.</summary>
    partial void InstallCombomania(Bindings bind);
}
