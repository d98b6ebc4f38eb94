using Components.CreateGame;

namespace Components.ChooseGameMode;

public sealed class ChooseGameModeInstaller(ChooseGameScreen screen) : Installer
{
    public override void Install(Bindings bind)
    {
        bind.Instance(screen);
        bind.Single<GameModeRules>();
        bind.Single<ActivateGameModeCommand>();
        bind.Single<ChooseGamePresenter>().AsInterfaces();

        bind.On<ActivateSceneSignal>().Here().Does(container =>
        {
            container.Signals.Fire(SetTopBarSignal.SubMain);
            container.Signals.Fire(ConfigTopBarSignal.OnlyBack);
            container.Signals.Fire(SetBottomBarSignal.Hidden);
            container.Signals.Fire(ChangeLobbyBlurSignal.Blur);
        });
        bind.On<SceneActivatedSignal>().Here().Calls<SceneTransitionController>((scenes, _) => scenes.LoadAndActivate(SceneNames.Lobby_Bars));
        bind.On<SceneActivatedSignal>().Here().Calls<TriggerFeatureCommand>((trigger, _) => trigger.Execute(FeatureType.Tournaments, animate: false));
        bind.On<DeactivateSceneSignal>().Here().Calls<GameModeRules>((rules, _) => rules.IsShown.Value = false);

        // One press closes one layer.
        bind.On<HardwareBackPressSignal>().Unhandled().Calls<GameModeRules>((rules, press) =>
        {
            press.DidHandle = rules.IsShown.Value;
            rules.IsShown.Value = false;
        });
        bind.Single<BackToLobbyCommand>();
        bind.On<HardwareBackPressSignal>().Closes<BackToLobbyCommand>();
    }
}

public sealed class ChooseGamePresenter(
    ChooseGameScreen screen, IReactivePlayerGlobalData player, LadderSystem ladder, GameModeRules rules, IFeatureLockLevels features,
    ActivateGameModeCommand activate, SceneTransitionController scenes) : DisposablePresenter, IInitialize
{
    public void Initialize()
    {
        disposables.Add(player.LeagueId.Subscribe(id => screen.League.SetLeague(id, ladder.IsLegend(id))));
        disposables.Add(player.Stars.Subscribe(screen.League.SetActiveStarsCount));
        disposables.Add(player.Rank.Subscribe(screen.League.SetRank));
        disposables.Add(player.AvatarUrl.Subscribe(screen.League.SetAvatar));
        disposables.Add(ladder.TimeLeftReactive.Subscribe(screen.League.SetTimeLeft));
        disposables.Add(features.GetFeature(FeatureType.Tournaments).Locks(screen.TournamentLock));

        screen.Singleplayer.Clicked += () => activate.Run(GameMode.Risk);
        screen.Multiplayer.Clicked += () => activate.Run(GameMode.Duel);
        screen.Tournament.Clicked += () => activate.Run(GameMode.Tournament);
        screen.League.RankingButton.Clicked += () => scenes.LoadAndActivate(SceneNames.RankingPopup);

        disposables.Add(rules.IsShown.Subscribe(isShown =>
        {
            screen.Rules.SetRules(isShown, withAnimation: true);
            (screen.InfoButton.Node.Active, screen.CloseButton.Node.Active) = (!isShown, isShown);
        }));
        screen.InfoButton.Clicked += () => rules.IsShown.Value = true;
        screen.CloseButton.Clicked += () => rules.IsShown.Value = false;
        screen.Rules.Shade.Clicked += () => rules.IsShown.Value = false;
    }
}

/// <summary>Leads to the tournaments, or to the tables of the chosen kind, which stand on one screen.</summary>
public sealed class ActivateGameModeCommand(SceneTransitionController scenes, ApplicationState state) : RunnableCommand<GameMode>
{
    public override ExecutionContext GetAllowedContext() => ExecutionContext.GameModeSelection;

    protected override ExecutionResult Execute(GameMode mode)
    {
        if (mode == GameMode.Risk)
            state.TablesOpenAt = SelectedGameModeType.Risk;
        scenes.MakeTransition(mode == GameMode.Tournament ? SceneNames.TournamentGame : SceneNames.SelectGameScene, SceneNames.GameModeSelection);
        return ExecutionResult.Success;
    }
}

public sealed class BackToLobbyCommand(SceneTransitionController scenes) : RunnableCommand
{
    public override ExecutionContext GetAllowedContext() => ExecutionContext.GameModeSelection;

    public override ExecutionResult Execute()
    {
        if (scenes.IsInSight(SceneNames.RankingPopup))
            return ExecutionResult.Failure(FailureReason.ContextRestriction);
        scenes.MakeTransition(SceneNames.Lobby_Main, SceneNames.GameModeSelection);
        return ExecutionResult.Success;
    }
}
