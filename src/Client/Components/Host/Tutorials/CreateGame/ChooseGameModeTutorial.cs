using Components.CreateGame;
using Components.Profile;

namespace Components.Tutorials;

/// <summary>Holds for one showing of the tables.</summary>
public sealed class ChooseGameModeParallelCtsProvider : ScopedCancellationSource;

/// <summary>Begins beside the tables' own beginning, which doesn't wait for it.</summary>
public sealed class ChooseGameModeInitializeAndRunParallelChain(ChooseGameModeParallelCtsProvider provider, ChooseGameModeProcessTutorialsCommand tutorials) : IActionCommand
{
    public void Execute()
    {
        provider.Initialize();
        tutorials.Execute(provider.Token).Detach();
    }
}

/// <summary>Before his first duel, the host shows the player a table that fits. Meanwhile the carousels stand still.</summary>
public sealed class ChooseGameModeProcessTutorialsCommand(
    RunTutorialCommand runTutorial,
    SharedTutorialModel shared,
    IPlayerGlobalData player,
    IPlayerStatisticsData statistics,
    GameCreationScreen screen,
    ChooseTableModel tables,
    ApplicationState applicationState,
    Clock clock) : IActionCommandAsync
{
    private const int FittingDuel = 1;
    private const int FittingRisk = 0;

    public async Task Execute(CancellationToken token)
    {
        if (player.Level != 1 || shared.WasLeft(TutorialKeys.SelectGame))
            return;
        try
        {
            SetInputBlocked(true);
            await clock.Until(() => !applicationState.IsTutorialRunning, token);
            if (statistics.CountDuels() > 0)
                return;
            // What can't be seen yet is passed over, and the tables fade in.
            await clock.Until(() => tables.TablesSet.Value && (screen.DuelGroup.Alpha > 0 || screen.RiskGroup.Alpha > 0), token);
            screen.DuelTables.SetAtIndex(FittingDuel);
            screen.RiskTables.SetAtIndex(FittingRisk);
            await runTutorial.Execute((TutorialKeys.SelectGame, true), token);
        }
        finally
        {
            SetInputBlocked(false);
        }
    }

    private void SetInputBlocked(bool blocked)
    {
        screen.DuelTables.SetInputBlocked(blocked);
        screen.RiskTables.SetInputBlocked(blocked);
    }
}
