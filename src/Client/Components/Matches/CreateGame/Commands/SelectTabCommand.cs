using Protocol.Settings;

namespace Components.CreateGame;

/// <summary>Opens the duels or the risk games, and with them the context in which play starts one.</summary>
public sealed class SelectTabCommand(
    GameCreationTabModel tabModel,
    ApplicationState applicationState,
    IContextManager contexts,
    IPlayerGlobalData player,
    IFeatureLockLevels features,
    TriggerFeatureCommand triggerFeature)
{
    private static readonly FeatureType[] _duelFeatures = [FeatureType.Leagues];

    public void Execute(SelectedGameType tab)
    {
        if (tab == SelectedGameType.Risk && player.Level < features.GetFeature(FeatureType.RiskGame).UnlockLevel)
            return;
        tabModel.SelectedTab = tab;
        applicationState.SelectedGameMode = (SelectedGameModeType)tab;
        if (tab == SelectedGameType.None)
            return;
        var isDuel = tab == SelectedGameType.Duel;
        contexts.DeactivateContext(isDuel ? ExecutionContext.RiskCreation : ExecutionContext.DuelCreation);
        contexts.ActivateContext(isDuel ? ExecutionContext.DuelCreation : ExecutionContext.RiskCreation);
        foreach (var feature in isDuel ? _duelFeatures : RiskTables.MultiplierLocks)
            triggerFeature.Execute(feature, animate: feature != FeatureType.RiskModifierX1 && !features.FeatureViewed(feature, player.PlayerId));
    }
}

/// <summary>Chooses a table.</summary>
public sealed class SelectNewBetForModeCommand(DuelGameModel duelModel, RiskGameModel riskModel)
{
    public void Execute(SelectedGameType type, int index)
    {
        if (type == SelectedGameType.Duel)
            duelModel.BetSwitcher.CurrentBetIndex = index;
        else if (type == SelectedGameType.Risk)
            riskModel.BetSwitcher.CurrentBetIndex = index;
    }
}
