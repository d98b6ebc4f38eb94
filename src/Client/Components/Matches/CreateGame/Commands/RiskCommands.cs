namespace Components.CreateGame;

/// <summary>Chooses how many times the entry a risk match pays. A locked multiplier is refused, and the present one stays.</summary>
public sealed class SelectMultiplierCommand(RiskGameModel model, IPlayerGlobalData player, IFeatureLockLevels features, UpdateRiskRewardsForTableCommand updateRewards)
    : RunnableCommand<int>
{
    public override ExecutionContext GetAllowedContext() => ExecutionContext.Any;

    protected override ExecutionResult Execute(int index)
    {
        if (index == model.MultiplierIndex || player.Level < features.GetFeature(model.Multipliers[index].FeatureType).UnlockLevel)
            return ExecutionResult.Failure(FailureReason.Unspecified);
        model.MultiplierIndex = index;
        for (var table = 0; table < model.BetSwitcher.Tables.Count; table++)
            updateRewards.Execute(table);
        return ExecutionResult.Success;
    }
}

/// <summary>Chooses whether a risk match allows power dice.</summary>
public sealed class SwitchPowerDiceCommand(RiskGameModel model)
{
    public void Execute(PowerDiceSwitchType state) => model.PowerDice = state != PowerDiceSwitchType.Off;
}
