namespace Components.Lobby;

/// <summary>Lets the player see how what his level has opened loses its lock, once.</summary>
public sealed class UnlockLobbyElementsCommandAsync(
    IPlayerGlobalData player,
    IFeatureLockLevels features,
    TriggerFeatureCommand triggerFeature,
    SceneTransitionController scenes,
    ApplicationState applicationState,
    Clock clock) : IActionCommandAsync
{
    private const double OpeningTime = 2;

    private static readonly (FeatureType Feature, string Scene)[] _lockedFeatures =
        [(FeatureType.BattlePass, SceneNames.BattlePassMainScreen), (FeatureType.VipClub, SceneNames.Vip)];

    public async Task Execute(CancellationToken token)
    {
        await clock.Until(() => !applicationState.IsTutorialRunning, token);
        try
        {
            foreach (var (feature, scene) in _lockedFeatures.Where(locked => scenes.Exists(locked.Scene)))
            {
                var animate = !features.FeatureViewed(feature, player.PlayerId);
                if (!triggerFeature.Execute(feature, animate) || !animate)
                    continue;
                applicationState.LobbyInputBlocked = true;
                await clock.Seconds(OpeningTime, token);
            }
        }
        finally
        {
            applicationState.LobbyInputBlocked = false;
        }
    }
}
