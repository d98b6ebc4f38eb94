using Components.Analytics;
using Protocol.Lobby;

namespace Components.BattlePass;

/// <summary>Takes over the season's rows of rewards and the prices of its passes.</summary>
public sealed class HandleBattlePassSetupCommand(BattlePass battlePass, BattlePassAutoshowData autoshow) : MessageCommand<SeasonNews>
{
    public override void Hear(SeasonNews news)
    {
        battlePass.Setup(news.Season);
        autoshow.UpdateBattlePassId(news.Season.MainScreenElementAddress);
    }
}

/// <summary>Takes over how far the player is.</summary>
public sealed class HandleBattlePassInfoCommand(BattlePass battlePass, IAnalyticEvents analytics, Signals signals) : MessageCommand<SeasonState>
{
    public override void Hear(SeasonState state)
    {
        var earlier = battlePass.Level.Value;
        battlePass.HasGoldenPass.Value = state.HasGoldenPass;
        battlePass.Timer.TimeLeft = state.TimeLeft;
        battlePass.AdPointsActive = state.HasAdvert;
        battlePass.Level.Value = state.Level;
        battlePass.CurrentLevelProgress = state.LevelProgress;
        battlePass.NextLevelRequirement = state.NextLevelRequirement;
        battlePass.PremiumPassType.Value = state.Pass;
        battlePass.IsSeasonDataAvailable = true;
        battlePass.UpdateClaimableCount();
        signals.Fire<BattlePassInfoUpdatedSignal>();
        if (earlier > 0 && state.Level != earlier)
            analytics.BpLevelReached(state.Level);
    }
}

/// <summary>All that the server has said of the player's season is in the model.</summary>
public sealed class BattlePassInfoUpdatedSignal;
