using Components.Tutorials;

namespace Components.CreateGame;

/// <summary>
/// Each time the screen is shown: fills both carousels from the settings, puts them on the best tables that the player
/// can pay, and opens the duels. Where that fails he is told, and goes back to the lobby.
/// </summary>
public sealed class SetupSceneCommand(
    GameCreationScreen screen,
    ChooseTableModel chooseTableModel,
    DuelTablesSetupCommand setupDuels,
    RiskTablesSetupCommand setupRisk,
    GetMaxAvailableDuelBetCommand getDuelBet,
    GetMaxAvailableRiskBetCommand getRiskBet,
    ChooseGameModeInitializeAndRunParallelChain beginTutorial,
    TriggerFeatureCommand triggerFeature,
    IFeatureLockLevels features,
    IPlayerGlobalData player,
    ApplicationState state,
    SceneTransitionController scenes,
    Signals signalBus,
    Clock clock) : IActionCommandAsync
{
    public async Task Execute(CancellationToken token)
    {
        screen.SetMainScreenActive(false);
        SetInputBlocked(true);
        chooseTableModel.TablesSet.Value = false;
        signalBus.Fire(new SelectGameCreationTabSignal(SelectedGameType.None));
        await clock.NextFrame(token);
        if (!await setupDuels.Execute(token) || !await setupRisk.Execute(token))
        {
            signalBus.Fire(SystemMessageConfigurationSignal.Warning);
            scenes.MakeTransition(SceneNames.Lobby_Main, SceneNames.SelectGameScene);
            return;
        }
        signalBus.Fire(new SelectGameCreationTabSignal(SelectedGameType.Duel));
        if (state.TablesOpenAt == SelectedGameModeType.Risk)
            signalBus.Fire(new SelectGameCreationTabSignal(SelectedGameType.Risk));
        state.TablesOpenAt = SelectedGameModeType.Duel;
        signalBus.Fire(new SelectNewBetWithTypeSignal(getDuelBet.Execute(), SelectedGameType.Duel));
        signalBus.Fire(new SelectNewBetWithTypeSignal(getRiskBet.Execute(), SelectedGameType.Risk));
        SetInputBlocked(false);
        beginTutorial.Execute();
        chooseTableModel.TablesSet.Value = true;
        screen.SetMainScreenActive(true);
        triggerFeature.Execute(FeatureType.RiskGame, animate: !features.FeatureViewed(FeatureType.RiskGame, player.PlayerId));
    }

    private void SetInputBlocked(bool blocked)
    {
        screen.DuelTables.SetInputBlocked(blocked);
        screen.RiskTables.SetInputBlocked(blocked);
    }
}
