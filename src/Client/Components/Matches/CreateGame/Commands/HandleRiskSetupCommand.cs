using Protocol.Lobby;
using RiskTables = Protocol.Settings.RiskTables;

namespace Components.CreateGame;

/// <summary>Takes over the risk tables and their multipliers. The first multiplier is selected, and power dice are off.</summary>
public sealed class HandleRiskSetupCommand(RiskGameModel model, IPlayerGlobalData player, UpdateRiskRewardsForTableCommand updateRewards)
    : MessageCommand<LobbySettings>
{
    public override void Hear(LobbySettings settings)
    {
        var risk = settings.Risk;
        (model.Rate, model.PowerDiceAvailability, model.PowerDice) = (risk.Rate, (PowerDiceAvailability)risk.PowerDiceAvailability, false);

        model.Multipliers.Clear();
        foreach (var (index, multiplier) in risk.Multipliers.Index())
            model.Multipliers.Add(new Multiplier
            {
                Coef = multiplier.Coef,
                ScoreWithPowerDice = multiplier.ScoreWithPowerDice,
                ScoreWithoutPowerDice = multiplier.ScoreWithoutPowerDice,
                Extra = multiplier.Extra,
                FeatureType = RiskTables.LockOf(index),
            });
        model.MultiplierIndex = 0;

        model.BetSwitcher.Tables.Clear();
        foreach (var (index, table) in risk.Tables.Index())
        {
            model.BetSwitcher.Tables.Add(new StandardTable
            {
                Id = table.Id, Name = table.Name, Level = table.Level, Bet = table.Bet, Preview = table.Preview, IsLocked = player.Level < table.Level,
            });
            updateRewards.Execute(index);
        }
        model.BetSwitcher.CurrentBetIndex = 0;
    }
}

/// <summary>Lists what a risk match at the table may bring with the selected multiplier.</summary>
public sealed class UpdateRiskRewardsForTableCommand(RiskGameModel model)
{
    public void Execute(int index)
    {
        if (model.BetSwitcher.Tables.ElementAtOrDefault(index) is not { } table)
            return;
        var chips = (int)(table.Bet * model.GetCurrentMultiplier().Coef);
        table.Rewards.Clear();
        table.Rewards.Add(new Reward { RewardType = RewardType.Chips, Value = chips, Name = chips.ToString() });
        table.Rewards.Add(new Reward { RewardType = RewardType.Xp, Value = table.Bet, Name = table.Bet.ToString() });
        model.BetSwitcher.TellRewards(index);
    }
}
