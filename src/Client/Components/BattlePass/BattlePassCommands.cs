using Components.Analytics;
using Protocol.Lobby;

namespace Components.BattlePass;

/// <summary>From the lobby, or from the shop, to the season.</summary>
public sealed class MoveToBattlePassScreenCommand(
    BattlePass battlePass, SceneTransitionController scenes, IContextManager contexts, IPlayerGlobalData player, IFeatureLockLevels features,
    IAnalyticEvents analytics, Signals signals) : RunnableCommand
{
    public override ExecutionContext GetAllowedContext() => ExecutionContext.Any;

    public override ExecutionResult Execute()
    {
        if (player.Level < features.GetFeature(FeatureType.BattlePass).UnlockLevel)
            return ExecutionResult.Failure(FailureReason.InsufficientLevel);
        var isInShop = contexts.IsActive(ExecutionContext.Shop);
        if (!isInShop && !contexts.IsActive(ExecutionContext.Lobby))
            return ExecutionResult.Failure(FailureReason.ContextRestriction);
        // An ended season was left, and the next one is on its way.
        if (!battlePass.IsSeasonDataAvailable)
            return ExecutionResult.Failure(FailureReason.Unspecified);
        analytics.BpOpen();
        signals.Fire(SetTopBarSignal.Hidden);
        signals.Fire(SetBottomBarSignal.Hidden);
        signals.Fire(ChangeLobbyBlurSignal.Blur);
        scenes.MakeTransition(SceneNames.BattlePassMainScreen, isInShop ? SceneNames.Shop_Main : SceneNames.Lobby_Main);
        return ExecutionResult.Success;
    }
}

/// <summary>For a banner that sells the pass: it leads to the season, and there to both passes.</summary>
public sealed class ShowBattlePassOfferWithTransitionCommand(BattlePass battlePass, Signals signals) : IActionCommand
{
    public bool Sells(string productId) => productId == battlePass.ProductId;

    public void Execute()
    {
        battlePass.ShouldShowBattlePassOffer = true;
        signals.Fire<OpenBattlePassSignal>();
    }
}

/// <summary>What a tap on a reward means: it is collected, or the player learns what opens it.</summary>
public sealed class CheckIfClaimableCommand(BattlePass battlePass, BPView view, SceneTransitionController scenes) : RunnableCommand<BPRewardItemView>
{
    public override ExecutionContext GetAllowedContext() => ExecutionContext.BattlePassMainScreen;

    protected override ExecutionResult Execute(BPRewardItemView item)
    {
        var reward = item.Reward;
        if (battlePass.IsRewardClaimInProgress)
            return ExecutionResult.Failure(FailureReason.ActionNotAllowed);
        if (reward.IsClaimed)
            return ExecutionResult.Failure(FailureReason.ActionsNotPossible);
        if (battlePass.FindRewardLine(reward) is not { } row)
            return ExecutionResult.Failure(FailureReason.NotFound);
        battlePass.Shown = reward;
        if (battlePass.CanClaim(row, reward))
        {
            view.Description.Hide();
            scenes.LoadAndActivate(SceneNames.BP_SeasonRewardClaim_Popup);
            return ExecutionResult.Success;
        }
        if (reward.Model != null)
            scenes.LoadAndActivate(SceneNames.BP_RewardPreview_Popup);
        else
            view.Description.ShowAt(item.Node, reward, reward.IsGolden && !battlePass.HasGoldenPass.Value);
        return ExecutionResult.Failure(battlePass.Level.Value < row.Level ? FailureReason.InsufficientLevel : FailureReason.GoldenBattlePassRequired);
    }
}

/// <summary>The way back. Whoever leaves rewards of an ended season behind is told first.</summary>
public sealed class CheckForOldSeasonRewards(BattlePass battlePass, LeaveBattlePassCommand leave, Signals signals) : RunnableCommand
{
    public override ExecutionContext GetAllowedContext() => ExecutionContext.BattlePassMainScreen;

    public override ExecutionResult Execute()
    {
        if (battlePass.IsRewardClaimInProgress)
            return ExecutionResult.Failure(FailureReason.ActionNotAllowed);
        if (battlePass.IsOver && battlePass.ClaimableRewardsCount.Value > 0)
            signals.Fire(SystemMessageConfigurationSignal.LeaveBattlePassSeason);
        else
            leave.Run();
        return ExecutionResult.Success;
    }
}

/// <summary>Back to the lobby. With an ended season it is the end of it for this player, too.</summary>
public sealed class LeaveBattlePassCommand(BattlePass battlePass, ServerTalk server, SceneTransitionController scenes) : RunnableCommand
{
    public override ExecutionContext GetAllowedContext() => ExecutionContext.BattlePassMainScreen;

    public override ExecutionResult Execute()
    {
        if (battlePass.IsOver)
        {
            server.Tell(new LeaveSeason());
            battlePass.IsSeasonDataAvailable = false;
        }
        scenes.MakeTransition(SceneNames.Lobby_Main, SceneNames.BattlePassMainScreen);
        return ExecutionResult.Success;
    }
}

/// <summary>Whoever has just taken the last reward of his free track may want to get on: once for each reward, and only if there is an advert.</summary>
public sealed class OfferSpeedUpIfAppropriateCommand(BattlePass battlePass, SceneTransitionController scenes) : RunnableCommand
{
    // The popup with the reward gives the screen its context back only after this.
    public override ExecutionContext GetAllowedContext() => ExecutionContext.Any;

    public override ExecutionResult Execute()
    {
        var reward = battlePass.LatestClaimedReward;
        battlePass.LatestClaimedReward = null;
        var rows = battlePass.Rewards.Value;
        var last = battlePass.LargestOpenRewardIndexFromLevel(battlePass.Level.Value);
        if (reward is not { IsGolden: false } || battlePass is not { AdPointsActive: true, IsOver: false } || last + 1 >= rows.Count
            || battlePass.FindRewardLine(reward) != rows[last] || !scenes.IsActive(SceneNames.BattlePassMainScreen))
            return ExecutionResult.Failure(FailureReason.Unspecified);
        scenes.LoadAndActivate(SceneNames.Popup_BattlePassSpeedUpOffer);
        return ExecutionResult.Success;
    }
}
