using Protocol.Realtime;
using static Protocol.NetworkCodes;

namespace Components.CreateGame;

/// <summary>Chooses the table at whose match the player sits already, so that another one will be like it.</summary>
public sealed class ChooseTableOfRoomCommand(
    DuelGameModel duels, RiskGameModel risk, HandleDuelSetupCommand setupDuels, HandleRiskSetupCommand setupRisk, RealtimeClient client) : RunnableCommand
{
    public override ExecutionContext GetAllowedContext() => ExecutionContext.Any;

    public override ExecutionResult Execute()
    {
        if (client.CurrentRoom is not { } room || room.CustomProperties[RoomCreation.Tournament] is string { Length: > 0 })
            return ExecutionResult.Failure(FailureReason.Unspecified);
        var isDuel = room.MaxPlayers > 1;
        IGameCreationModel model = isDuel ? duels : risk;
        // The screen may be here for the first time, and not shown yet.
        if (model.BetSwitcher.Tables.Count == 0)
            (isDuel ? (IRunnable)setupDuels : setupRisk).Run();
        if (model.BetSwitcher.Tables.FirstOrDefault(table => table.Bet == room.CustomProperties.SafeExtract(RoomCreation.Bet, -1)) is not { } played)
            return ExecutionResult.Failure(FailureReason.Unspecified);
        model.BetSwitcher.CurrentBetIndex = model.BetSwitcher.Tables.IndexOf(played);
        if (isDuel)
            return ExecutionResult.Success;
        var multiplier = room.CustomProperties.SafeExtract(RoomCreation.Coefficient, 1f);
        risk.MultiplierIndex = Math.Max(0, risk.Multipliers.Index().FirstOrDefault(one => one.Item.Coef == multiplier).Index);
        risk.PowerDice = room.CustomProperties.SafeExtract(RoomCreation.UsePowerDice, false);
        return ExecutionResult.Success;
    }
}
