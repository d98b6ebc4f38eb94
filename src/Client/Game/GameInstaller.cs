using Components.AdsManagement;
using Game.GameLogic.Commands.Client;
using Game.GameLogic.Commands.Client.ParallelGameChain;
using GameLogic;
using GameLogic.Commands;
using GameUI;
using static Protocol.NetworkCodes.Game;

namespace Game;

/// <summary>Everything that a match needs, from the dice to the way home.</summary>
public sealed class GameInstaller(TableViews views) : Installer
{
    public override void Install(Bindings bind)
    {
        bind.Instance(views.Reactions).As(typeof(IGameEventsReactionsView), typeof(GameEventsReactionsView));
        BindViews(bind);

        bind.On<LeaveGameSignal>().Calls<IConnectionTasks>((connection, _) => connection.JoinLobby()).Runs<ShowAdsAndMoveToLobbyChain>();
        bind.On<SceneActivatedSignal>().Here().Calls<ISoundPlayer>((sounds, _) => sounds.Stop(Sounds.MusicLobby));
        bind.Install<GameLogicInstaller>();
        // From the result of the last match he comes for another one, which he can leave even before it begins.
        bind.On<SceneActivatedSignal>().Here().Calls<IGameModel>((model, _) =>
        {
            if (model.State == GameModelState.EndGame)
                model.State = GameModelState.WaitingForStart;
        });
        bind.On<JoinRoomFailedSignal>().CallsOwn<HandleJoiningErrorCommand>((command, signal) => command.RunUsingSignal(signal));
        bind.On<SceneDeactivatedSignal>().Here()
            .Calls<ISoundPlayer>((sounds, _) => sounds.Stop(Sounds.MusicGame))
            .Does(container => container.Signals.Fire(CloseSettings.Instance));
        // The first turn has begun while the search was still shown.
        bind.On<SceneActivatedSignal>().Here().Calls((container, _) =>
        {
            if (container.Get<IGameModel>().State == GameModelState.StartRound)
                container.Get<TryStartingNewTurnCommand>().Ring();
        });
        bind.On<SceneActivatedSignal>().Here().Runs<LoadInterstitialCommand>();
        bind.On<SceneActivatedSignal>().Here().Calls<ISoundPlayer>((sounds, _) => sounds.Play(Sounds.MusicGame));

        BindLeaving(bind);
        BindPresenters(bind);
        bind.Install(new GameInfoInstaller(views.Info));
        bind.Single<OnNetworkGameEventRunner<ShowAdsAndMoveToGameOverChain>>().AsInterfaces().With(EndGameResponse);

        bind.Instance<IRowPlaceholderBackgroundsView>(new RowPlaceholderBackgroundsView(views.Desk));
        BindSequence(bind);
        BindAnimators(bind);
    }

    private void BindViews(Bindings bind)
    {
        bind.Instance(views.Places);
        bind.Instance(views.Screen);
        bind.Instance(views.Desk);
        bind.Instance(views.ThrowArea);
        bind.Instance(views.ThrowArea.Cup);
        bind.Instance(views.Messages);
        bind.Instance(views.Settings);
        bind.Single<RollView>();
    }

    private static void BindLeaving(Bindings bind)
    {
        bind.Single<PrepareToLeaveGameCommand>();
        bind.Single<MoveToGameOverSceneCommand>();
        bind.Single<MoveToLobbyCommand>().With(SceneNames.Game);
        bind.Single<SendDuelExitAnalyticsCommand>();
        bind.Single<ShowLeaveGamePopupCommand>();
        bind.Single<ShowAdsAndMoveToGameOverChain>();
        bind.Single<ShowAdsAndMoveToLobbyChain>();
    }

    private static void BindPresenters(Bindings bind)
    {
        bind.Single<CupPresenter>().AsInterfaces();
        bind.Single<RollPresenter>().AsInterfaces();
        bind.Single<GameScreenPresenter>().AsInterfaces();
        bind.Single<DeskPresenter>().AsInterfaces();
        bind.Single<GameMessagesPresenter>().AsInterfaces();
        bind.Single<GameSettingsPresenter>().AsInterfaces();
        bind.Single<ProspectsPresenter>().AsInterfaces();
    }

    private static void BindSequence(Bindings bind)
    {
        bind.Single<ParallelAutoConfirmDobrixCommand>();
        bind.Single<ParallelGameSequence>();
        // The table stays loaded between matches; nobody stands there from the last one.
        bind.On<SceneActivatedSignal>().Here().Calls<GameEventsReactionsView>((reactions, _) => reactions.ResetSkeletonAnimations());
        bind.RunsWhileShown<ParallelGameSequenceStarterService>();
    }

    private static void BindAnimators(Bindings bind)
    {
        bind.Instance(new DieView.Settings());
        bind.Instance(new CupShakeAnimator.Settings(ShakeDuration: 0.6f, ShakeStrength: 18, ShakeVibrato: 12, ShakeRandomness: 40, DefaultAngle: -22));
        bind.Instance(new DiceRollAnimator.Settings(RollDuration: 0.75f, DefaultScale: new Vector2(0.35f)));
        bind.Single<RollPositionsProvider>();
        bind.Single<DiceRollAnimator>();
        bind.Single<CupShakeAnimator>();
        bind.Single<CupChangeAnimator>();
        bind.Single<PickAnimator>();
        bind.Single<DeskClearingAnimator>();
    }
}
