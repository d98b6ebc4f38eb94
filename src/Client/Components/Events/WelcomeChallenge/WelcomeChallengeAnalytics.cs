using Components.Analytics;

namespace Components.Events.WelcomeChallenge;

public sealed class WelcomeChallengeAnalytics(IAnalyticEvents analytics, WelcomeChallengeModel model, IPlayerGlobalData player)
{
    public void OpenEventScreen() => Report(AnalyticsConsts.OpenWelcomeChallengeEventScreen, []);

    /// <summary>The shown stage's prize was collected.</summary>
    public void CompletedStep() =>
        Report(AnalyticsConsts.CompleteWelcomeChallengeStep, new() { [AnalyticsConsts.WelcomeChallengeStep] = $"{model.Reward?.RewardType}/{model.Reward?.Name}" });

    private void Report(string name, Dictionary<string, object?> data)
    {
        data[AnalyticsConsts.PlayerId] = player.PlayerId;
        analytics.Custom(name, data);
    }
}
