using Components.CreateGame;
using Components.WaitingMatch;

namespace Components.TournamentLobby;

/// <summary>The tournaments that run, and what there is to see of them.</summary>
public sealed class TournamentLobbyInstaller(TournamentLobbyView view) : Installer
{
    public override void Install(Bindings bind)
    {
        bind.Instance(view);
        bind.Instance(view.Bets);
        bind.Single<TournamentCollection>();
        bind.Single<TournamentRules>();
        bind.Single<UpdateSharedModelCommand>();
        bind.Single<SubscribeToTournamentsCommand>();
        bind.Single<ShowRulesOnceCommand>();
        bind.Single<CheckCreationParametersCommand>();
        bind.Single<TournamentLobbyPresenter>().AsInterfaces();
        bind.Single<BetSwitcherPresenter>().AsInterfaces();
        bind.Hears<FillTournamentsCommand>();

        bind.Single<RequestLeaderboardCommand>();
        bind.Signal<RequestLeaderboardSignal>().Runs<RequestLeaderboardCommand>();

        // The table hears that a match begins only if it is there.
        bind.On<SceneActivatedSignal>().Here().Calls<SceneTransitionController>((scenes, _) => scenes.LoadAndDeactivate(SceneNames.Game, immediately: false));
        bind.On<SceneActivatedSignal>().Here().Calls<SceneTransitionController>((scenes, _) => scenes.LoadAndActivate(SceneNames.Lobby_Bars));
        bind.On<SceneActivatedSignal>().Here().Runs<ShowRulesOnceCommand>();
        bind.On<ActivateSceneSignal>().Here().Does(container =>
        {
            container.Signals.Fire(ChangeLobbyBackgroundSignal.Grayscale);
            container.Signals.Fire(SetBottomBarSignal.Tournament);
            container.Signals.Fire(SetTopBarSignal.SubMain);
            container.Signals.Fire(ConfigTopBarSignal.OnlyBack);
        });
        // The screen comes into sight when they are there.
        bind.On<ActivateSceneSignal>().Here().Runs<SubscribeToTournamentsCommand>();
        bind.On<DeactivateSceneSignal>().Here().Does(container => container.Signals.Fire(ChangeLobbyBackgroundSignal.Normal));
        bind.On<DeactivateSceneSignal>().Here().Calls<ServerTalk>((server, _) => server.Tell(new Protocol.Lobby.UnwatchTournaments()));
        bind.On<DeactivateSceneSignal>().Here().Calls<TournamentRules>((rules, _) => rules.IsShown.Value = false);
        bind.On<AppPauseSignal>().When(signal => !signal.pause).Runs<SubscribeToTournamentsCommand>();
        // The server tells a connection, and this is another one.
        bind.On<RestoredConnectionSignal>().Runs<SubscribeToTournamentsCommand>();

        // One press closes one layer.
        bind.On<HardwareBackPressSignal>().Unhandled().Calls<TournamentRules>((rules, press) =>
        {
            press.DidHandle = rules.IsShown.Value;
            rules.IsShown.Value = false;
        });
        bind.Single<LeaveGameCreationCommand>().With(bind.SceneName);
        bind.On<HardwareBackPressSignal>().Closes<LeaveGameCreationCommand>();
    }
}

/// <summary>The way from a tournament into a match. It works while the scene is loaded, shown or not.</summary>
public sealed class TournamentGameInstaller : Installer
{
    public override void Install(Bindings bind)
    {
        bind.Single<CreateTournamentRoomCommand>();
        bind.On<CreateOrJoinRandomRoomSignal>().When(signal => signal.RoomType == StartCreatingRoomSignal.Type.Tournament).Runs<CreateTournamentRoomCommand>();
        bind.Single<ChooseTournamentOfRoomCommand>();
        bind.On<ChooseTableOfRoomSignal>().Runs<ChooseTournamentOfRoomCommand>();
        bind.Single<PlayTournamentSignalProcessorChain>();
        bind.On<BottomBarPlaySignal>().Calls<PlayTournamentSignalProcessorChain>((chain, _) => chain.Execute());
        bind.Single<MoveToGameCommand>();
        bind.Single<OnNetworkGameEventRunner<MoveToGameCommand>>().AsInterfaces().With(NetworkCodes.Game.StartGameResponse);

        // The abort itself says nothing here.
        bind.Single<AbortGameCreationCommand>();
        bind.Single<TellRefusalCommand>();
        bind.On<FailedNetworkTaskSignal>().Calls<TellRefusalCommand>((command, failure) => command.Run(failure))
            .Calls<AbortGameCreationCommand>((command, failure) => command.Run(failure));
    }
}

/// <summary>Why there is no match in the tournament that the player has chosen.</summary>
public sealed class TellRefusalCommand(SceneTransitionController scenes, TournamentCreation next, Signals signals)
    : RunnableCommand<FailedNetworkTaskSignal>
{
    public override ExecutionContext GetAllowedContext() => ExecutionContext.TournamentCreation;

    protected override ExecutionResult Execute(FailedNetworkTaskSignal failure)
    {
        // The result of a match tells by itself.
        if (!scenes.IsInSight(SceneNames.TournamentGame))
            return ExecutionResult.Failure(FailureReason.ContextRestriction);
        signals.Fire(failure.Refusal switch
        {
            NetworkCodes.CustomErrors.GAME_NOT_STARTED => SystemMessageConfigurationSignal.TournamentEnded,
            NetworkCodes.CustomErrors.LEVEL_TOO_LOW => SystemMessageConfigurationSignal.InsufficientLevel,
            NetworkCodes.CustomErrors.NOT_ENOUGH_MONEY when next.Currency == RewardType.PowerDice => SystemMessageConfigurationSignal.InstantBuyPowerDice,
            NetworkCodes.CustomErrors.NOT_ENOUGH_MONEY => SystemMessageConfigurationSignal.InstantBuyChips,
            _ => SystemMessageConfigurationSignal.Warning,
        });
        return ExecutionResult.Success;
    }
}
