namespace Components.CreateGame;

/// <summary>Reads the tables of one game anew and shows them. It fails where there are none.</summary>
public abstract class TablesSetupCommand(IRunnable readSettings, IGameCreationModel model, GetMaxAvailableBetCommand getBet, TablesView view) : ICommandAsync<bool>
{
    protected abstract TablesProvider.TableType TableType { get; }

    public async Task<bool> Execute(CancellationToken token)
    {
        var isRead = false;
        readSettings.Run(result => isRead = result.IsSuccess);
        if (!isRead || model.BetSwitcher.Tables.Count == 0)
            return false;
        await view.AddTables(model.BetSwitcher.Tables, TableType, getBet.Execute(), token);
        return true;
    }
}

public sealed class DuelTablesSetupCommand(
    HandleDuelSetupCommand readSettings, DuelGameModel model, GetMaxAvailableDuelBetCommand getBet, GameCreationScreen screen, IPlayerGlobalData player, IFeatureLockLevels features)
    : TablesSetupCommand(readSettings, model, getBet, screen.DuelTables)
{
    protected override TablesProvider.TableType TableType =>
        player.Level < features.GetFeature(FeatureType.Leagues).UnlockLevel ? TablesProvider.TableType.DuelLeagueless : TablesProvider.TableType.Duel;
}

public sealed class RiskTablesSetupCommand(HandleRiskSetupCommand readSettings, RiskGameModel model, GetMaxAvailableRiskBetCommand getBet, GameCreationScreen screen)
    : TablesSetupCommand(readSettings, model, getBet, screen.RiskTables)
{
    protected override TablesProvider.TableType TableType => TablesProvider.TableType.Risk;
}
