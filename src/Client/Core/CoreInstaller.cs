namespace Core;

/// <summary>
/// What every scene finds in the container above its own. The order counts: signals are heard in the order in which
/// their listeners were bound, and the scene director hears first.
/// </summary>
public sealed class CoreInstaller : Installer
{
    public override void Install(Bindings bind)
    {
        bind.Single<ILoadingIndicator, LoadingIndicator>();
        bind.Single<IRepository, PlayerPrefsRepository>();
        bind.Single<PlayerGlobalData>().AsInterfaces();
        bind.Single<ApplicationState>().AtOnce();
        bind.Single<LanguagesModel>();
        bind.Single<ApplicationSettings>().AsAll();
        bind.Single<IStateMachine, StateMachine>();
        bind.Single<UnloadTopStateCommand>();

        bind.Signal<AppStartSignal>()
            .Calls<SceneTransitionController>((scenes, _) => scenes.LoadAndDeactivate(SceneNames.SystemMessage, true))
            .Calls<SceneTransitionController>((scenes, _) => scenes.LoadAndDeactivate(SceneNames.Reconnect, true))
            .Calls<SceneTransitionController>((scenes, _) => scenes.LoadAndActivate(SceneNames.Lobby_Background))
            .Calls((container, _) =>
            {
                // A client that only asks about another server connects to none.
                if (container.Get<ClientOptions>().Elsewhere == null)
                    container.Get<SceneTransitionController>().LoadAndActivate(SceneNames.LoginScreen);
            });
        bind.Signal<AppPauseSignal>().Quiet();
        bind.Signal<AppQuitSignal>().Quiet();
        bind.Signal<HardwareBackPressSignal>().Quiet();
        DeclareSignals(bind);

        bind.Single<ICommandExecutor, CommandExecutor>();
        bind.Single<ExecutionGuard>().AsInterfaces();
        bind.Factory<RunnableSoundPlayer.Factory>(c => sound => c.Make<RunnableSoundPlayer>(sound));
        BindScenes(bind);
        bind.Single<LanguageSetter>().AsAll();
    }

    private static void BindScenes(Bindings bind)
    {
        bind.New<LoadSceneCommand>();
        bind.New<LoadSceneHandler>();
        bind.Single<SceneManager>();
        bind.Single<Core.DirectCommands.LoadSceneCommand>();
        bind.Single<UnloadSceneCommand>();
        bind.Single<ActivateLoadedSceneCommand>();
        bind.Single<ActivateLoadedSceneAsyncChain>();
        bind.Single<DeactivateLoadedSceneCommand>();
        bind.Single<DeactivateLoadedSceneAsyncChain>();
        bind.Single<EnsureSceneIsLoadedAndReadyCommand>();
        bind.Single<LoadAndActivateSceneChain>();
        bind.Signal<SceneLoadedSignal>();
        bind.Signal<ActivateSceneSignal>();
        bind.Signal<DeactivateSceneSignal>();
        bind.Signal<SceneActivatedSignal>();
        bind.Signal<SceneDeactivatedSignal>();
        bind.Signal<ActivateContextForSceneSignal>();
        bind.Signal<DeactivateContextForSceneSignal>();
        bind.Signal<SetBlurForSceneSignal>();
        bind.Single<SceneTransitionController>();
        bind.Factory<LoadSceneChain.Factory>(c => sceneName => c.Make<LoadSceneChain>(sceneName));
        bind.Single<SceneDependentExecutionContextSetter>().AsInterfaces();
        bind.Single<ISceneAwaiter, SceneAwaiter>();
    }

    /// <summary>Signals between features. What only one feature fires and hears is declared by its own installer.</summary>
    private static void DeclareSignals(Bindings bind)
    {
        bind.Signal<JoinedRoomSignal>();
        bind.Signal<LeftRoomSignal>();
        bind.Signal<JoinRoomFailedSignal>();
        bind.Signal<JoinRandomRoomFailedSignal>();
        bind.Signal<CreateRoomFailedSignal>();
        bind.Signal<SetupQuickDuelSettingsSignal>();
        bind.Signal<FailedNetworkTaskSignal>();
        bind.Signal<TryReconnectingAgain>();

        bind.Signal<NewGameSignal>();
        bind.Signal<ResumeGameSignal>();
        bind.Signal<GameInProgressSignal>();
        bind.Signal<LeaveGameSignal>();
        bind.Signal<LeaveGameOverScreenSignal>();
        bind.Signal<StartTutorialSignal>();

        bind.Signal<ExitSettingsSignal>();
        bind.Signal<ShopSignal>();
        bind.Signal<HomeSignal>();
        bind.Signal<BottomBarPlaySignal>();
        bind.Signal<ConfigTopBarSignal>();
        bind.Signal<SetTopBarSignal>();
        bind.Signal<SetBottomBarSignal>();
        bind.Signal<SetBottomBarButtonSignal>();
        bind.Signal<SetTournamentBarBetSignal>();
        bind.Signal<SetVIPLevelsBarSignal>();
        bind.Signal<VIPLevelsBarNavigationSignal>();
        bind.Signal<BannerActionSignal>();

        bind.Signal<ChangeLobbyBackgroundSignal>();
        bind.Signal<ChangeLobbyBlurSignal>();
        bind.Signal<SetActiveLobbyAnimationSignal>();
        bind.Signal<ClosePopupSignal>();
        bind.Signal<SetTextForMessageBoxSignal>();
        bind.Signal<SystemMessageConfigurationSignal>();

        bind.Signal<RewardedAdFinishedSignal>();
        bind.Signal<ShowUpdateLotsPopupSignal>();
        bind.Signal<UpdateLotsSignal>();
        bind.Signal<SetProductLoaderStateSignal>();
        bind.Signal<SetShopSectionSignal>();
        bind.Signal<SetShopFocusCategorySignal>();

        bind.Signal<PlayerLeftSignal>();
        bind.Signal<RemoveFriendSignal>();
        bind.Signal<AccountDeletionSignal>();
        bind.Signal<ShareInvitationLinkSignal>();
        bind.Signal<LeaveBattlePassPopupResultSignal>();
        bind.Signal<SetNewLanguageSignal>();
    }
}
