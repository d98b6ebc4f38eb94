namespace Components.CreateGame;

/// <summary>Finds the dearest table that the player has opened and can pay; the first one if there is none.</summary>
public abstract class GetMaxAvailableBetCommand(IGameCreationModel model, IPlayerGlobalData player) : Core.DirectCommands.ICommand<int>
{
    /// <returns>Its place among the tables.</returns>
    public int Execute()
    {
        var tables = model.BetSwitcher.Tables;
        var dearest = tables.Where(table => table.Bet <= player.ChipsBalance && table.Level <= player.Level).MaxBy(table => table.Bet);
        return dearest == null ? 0 : tables.IndexOf(dearest);
    }
}

public sealed class GetMaxAvailableDuelBetCommand(DuelGameModel model, IPlayerGlobalData player) : GetMaxAvailableBetCommand(model, player);

public sealed class GetMaxAvailableRiskBetCommand(RiskGameModel model, IPlayerGlobalData player) : GetMaxAvailableBetCommand(model, player);
