using Components.FreeRewardPopup;
using Core;

namespace Pictures;

internal static class GiftStates
{
    public static readonly SceneStates States = new(SceneNames.Popup_Rewards,
        ("next", studio => Show(studio, level: 2, timer: 0)),
        ("resting", studio => Show(studio, level: 5, timer: 7000)));

    private static void Show(Studio studio, int level, int timer)
    {
        LobbyStates.Enter(studio);
        ServerNews.Tell(studio);
        studio.Run(() =>
        {
            var rewards = studio.Get<FreeRewards>();
            (rewards.State.Value, rewards.CurrentLevel.Value, rewards.TimerToReset) = (FreeRewardsState.Ready, level, timer);
            rewards.UpdateStates();
        });
        studio.Opens(SceneNames.Popup_Rewards);
        studio.Passes(1);
    }
}
