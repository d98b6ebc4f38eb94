using Components.AdsManagement;
using Game.Chat;
using Game.Combomania;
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
        bind.On<LeaveGameSignal>().Calls<IConnectionTasks>((connection, _) => connection.JoinLobby()).Runs<ShowAdsAndMoveToLobbyChain>();
        bind.Install<GameLogicInstaller>();
        // From the result of the last match he comes for another one, which he can leave even before it begins.
        bind.On<SceneActivatedSignal>().Here().Calls<IGameModel>((model, _) =>
        {
            if (model.State == GameModelState.EndGame)
                model.State = GameModelState.WaitingForStart;
        });
        bind.On<JoinRoomFailedSignal>().CallsOwn<HandleJoiningErrorCommand>((command, signal) => command.RunUsingSignal(signal));
        bind.On<FailedNetworkTaskSignal>().CallsOwn<HandleJoiningErrorCommand>((command, _) => command.Run());
        // The first turn has begun while the search was still shown.
        bind.On<SceneActivatedSignal>().Here().Calls((container, _) =>
        {
            if (container.Get<IGameModel>().State == GameModelState.StartRound)
                container.Get<TryStartingNewTurnCommand>().Ring();
        });
        bind.On<SceneActivatedSignal>().Here().Runs<LoadInterstitialCommand>();

        BindLeaving(bind);
        bind.Single<CupPresenter>().AsInterfaces();
        bind.Single<GameScreenPresenter>().AsInterfaces();
        // What lies over the table hears of Escape before it.
        bind.Install(new ChatInstaller(views.Chat));
        bind.Install(new OpponentInfoInstaller(views.OpponentInfo));
        bind.Install(new TableInstaller(views));
        bind.Install(new CombomaniaGameInstaller(views.EventPoints, views.EventWord));
        bind.Single<OnNetworkGameEventRunner<ShowAdsAndMoveToGameOverChain>>().AsInterfaces().With(EndGameResponse);
    }

    private static void BindLeaving(Bindings bind)
    {
        bind.Single<PrepareToLeaveGameCommand>();
        bind.Single<MoveToGameOverSceneCommand>();
        bind.Single<MoveToLobbyCommand>().With(bind.SceneName);
        bind.Single<SendDuelExitAnalyticsCommand>();
        bind.Single<ShowAdsAndMoveToGameOverChain>();
        bind.Single<ShowAdsAndMoveToLobbyChain>();
    }
}
