namespace Components.CreateGame;

/// <summary>The risk tables as the server's settings hold them.</summary>
public sealed record RiskGameResponseData(
    IReadOnlyList<StandartTable> Tables, IReadOnlyList<Multiplier> Multipliers, PowerDiceAvailability PowerDiceAvailability, float Rate);

/// <summary>Reads the risk tables and their multipliers. The first multiplier is selected, and power dice are off.</summary>
public sealed class HandleRiskSetupCommand(
    GetResponseCommand getResponse, RiskGameModel model, IPlayerGlobalData player, UpdateRiskRewardsForTableCommand updateRewards)
    : HandleResponseCommandRunnable(getResponse)
{
    private const byte Tables = 0;

    protected override byte GetResponseCode() => NetworkCodes.Master.RiskAndDuelSetup;
    protected override GetResponseCommand.ResponseType GetResponseType() => GetResponseCommand.ResponseType.Event;

    protected override void Handle(Table response)
    {
        var settings = JsonSerialization.FromJson<RiskGameResponseData>(response.Get<string>(Tables));
        (model.Rate, model.PowerDiceAvailability, model.PowerDice) = (settings.Rate, settings.PowerDiceAvailability, false);

        model.Multipliers.Clear();
        foreach (var (index, multiplier) in settings.Multipliers.Index())
        {
            multiplier.FeatureType = RiskGameModel.Locks[Math.Min(index, RiskGameModel.Locks.Count - 1)];
            model.Multipliers.Add(multiplier);
        }
        model.MultiplierIndex = 0;

        model.BetSwitcher.Tables.Clear();
        foreach (var (index, table) in settings.Tables.Index())
        {
            table.IsLocked = player.Level < table.Level;
            model.BetSwitcher.Tables.Add(table);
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
