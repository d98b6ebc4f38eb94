using Game.Network;
using GameLogic.Commands;
using GameUI;
using static Protocol.NetworkCodes.Game;

namespace GameLogic;

/// <summary>The match that the server leads, without anything that shows it.</summary>
public sealed class GameLogicInstaller : Installer
{
    public override void Install(Bindings bind)
    {
        bind.Install<GameModelInstaller>();
        bind.Single<LocalPlayer>()
            .Using<INamedDiceProvider, LocalPlayerDiceProviderDispatcher>()
            .Using<INamedCupProvider, LocalPlayerCupProviderDispatcher>();
        BindSignals(bind);
        BindCommands(bind);
        BindChains(bind);
        BindNetwork(bind);

        bind.Single<UpdateTournamentLeaderboardCommand>();
    }

    private static void BindSignals(Bindings bind)
    {
        bind.Signal<RandomRollSignal>().Runs<RollChain>();
        bind.Signal<EndRollSignal>().Runs<EndRollChain>();
        bind.Signal<CollectSignal>().Runs<CollectChain>();
        bind.Signal<PickTheDieSignal>().CallsNew<DiceActionRunner<PickTheDieChain>>((runner, signal) => runner.Run(signal));
        bind.Signal<RenderDiePickSignal>().CallsNew<DiceActionRunner<ShowDiePickingChain>>((runner, signal) => runner.Run(signal));
        bind.Signal<RemoveDieFromRowSignal>().CallsNew<DiceActionRunner<RemoveDieChain>>((runner, signal) => runner.Run(signal));
        bind.Signal<AdditionalRollSignal>().Runs<AdditionalRollChain>();
        bind.Signal<DoublePointsSignal>().Runs<DoublePointsChain>();
        bind.Signal<UnDobrixSignal>().Runs<UndobrixChain>();
        bind.On<ResumeGameSignal>().Runs<UnloadTopStateCommand>();
        // The match on the server runs on: after the table was cleared here, the server says how it stands.
        bind.On<NewGameSignal>().Runs<NewGameChain>().Runs<UnloadTopStateCommand>().Runs<RequestSyncCommand>();
        bind.On<AppPauseSignal>().When(signal => !signal.pause).Runs<RequestSyncCommand>();
        // The clock was set when the news came, not when the server wrote it.
        bind.On<DelayedConnectionSignal>().Runs<RequestSyncCommand>();
        bind.On<SceneLoadedSignal>().Here().Calls<IContextManager>((contexts, _) => contexts.ActivateContext(ExecutionContext.Game));
        bind.Signal<ConfigureChatSignal>();
        bind.On<SceneActivatedSignal>().Here().Runs<SetupRoomCommand>().Runs<SetupChatCommand>();
        bind.Signal<AddFriendPopupSignal>().Calls<SceneTransitionController>((scenes, _) => scenes.LoadAndActivate(SceneNames.AddFriendPopup));
        bind.On<JoinedRoomSignal>().Runs<SetupRoomCommand>().Runs<ClearTableCommand>().Runs<UpdatePlayerConnectionStatusCommand>();
        bind.On<LeftRoomSignal>().Runs<UpdatePlayerConnectionStatusCommand>();
    }

    private static void BindCommands(Bindings bind)
    {
        bind.Single<EndRollCommand>();
        bind.Single<NewGameCommand>();
        bind.Single<RemoveDieFromRowCommand>();
        bind.Single<CheckIfCanPickCommand>();
        bind.Single<CheckIfCanRenderPickCommand>();
        bind.Single<RepairModelsAfterSyncCommand>();
        bind.Single<RestoreHighlightsAfterSyncCommand>();
        bind.Single<SetupRoomCommand>();
        bind.Single<ClearTableCommand>();
        bind.Single<UpdatePlayerProperties>();
        bind.Single<UpdatePlayerConnectionStatusCommand>();
        bind.Single<ReplayLostActionsCommand>();
        bind.Single<DelayedDiceHighlightCommand>();
        bind.Single<CheckIfGameStartedCommand>();
        bind.Single<SetupChatCommand>();

        bind.Single<RequestCollectAndEndRoundCommand>();
        bind.Single<RequestRollCommand>();
        bind.Single<RequestDobrixAndEndRoundCommand>();
        bind.Single<RequestUnDobrixCommand>();
        bind.Single<RequestAdditionalRollCommand>();
        bind.Single<RequestDoublePointsCommand>();
        bind.Single<RequestPickValidationCommand>();
        bind.Single<RequestSyncCommand>();

        bind.Single<HandleValidatePickCommand>();
        bind.Single<HandleValidateTurnCommand>();
        bind.Single<HandleEndRoundCommand>();
        bind.Single<HandleRollResponseCommand>();
        bind.Single<HandleUsePowerDiceCommand>();
        bind.Single<HandleLastNetworkIdReceivedCommand>();
        bind.Single<HandleSyncCommand>();
        bind.Single<HandleStartGameCommand>();
        bind.Single<HandleAfterActionCommand>();

        bind.Single<SetupDuelChestCommand>();
        bind.Single<UpdateDuelChestCurrentInfoCommand>();
    }

    private static void BindChains(Bindings bind)
    {
        bind.Single<NewGameChain>();
        bind.Single<EndRoundChain>();
        bind.Single<RollChain>();
        bind.Single<EndRollChain>();
        bind.Single<CollectChain>();
        bind.Single<PickTheDieChain>();
        bind.Single<RemoveDieChain>();
        bind.Single<AdditionalRollChain>();
        bind.Single<DoublePointsChain>();
        bind.Single<DobrixChain>();
        bind.Single<UndobrixChain>();
        bind.Single<ShowDiePickingChain>();
        bind.Single<SyncChain>();
        bind.Single<AfterActionChain>();
        bind.Single<UsePowerDiceChain>();
        bind.Single<EndRollCommandHandler>();
        bind.Single<PreRollCheckCommandHandler>();
        bind.Single<PreCollectCheckCommandHandler>();
        bind.Single<PickCheckHandler>();
        bind.Single<HandleCollectResponseChain>();
        bind.Single<HandleRollResponseChain>();
    }

    private static void BindNetwork(Bindings bind)
    {
        bind.Single<InRoomCallbacks>().As(typeof(IInitialize), typeof(IDisposable));
        BindRunner<NewGameChain>(bind, StartGameResponse);
        BindRunner<HandleRollResponseChain>(bind, RollResponse);
        BindRunner<HandleCollectResponseChain>(bind, EndRoundResponse);
        BindRunner<UsePowerDiceChain>(bind, UsePowerDiceResponse);
        BindRunner<HandleValidateTurnCommand>(bind, ValidateTurnResponse);
        BindRunner<HandleLastNetworkIdReceivedCommand>(bind, LastReceivedIdResponse);
        BindRunner<AfterActionChain>(bind, AfterAction);
        BindRunner<HandleValidatePickCommand>(bind, ValidatePickResponse);
        bind.Single<OnNetworkSyncEventRunner<SyncChain>>().AsInterfaces();
    }

    private static void BindRunner<T>(Bindings bind, short code) where T : IRunnable =>
        bind.Single<OnNetworkGameEventRunner<T>>().AsInterfaces().With(code);
}
