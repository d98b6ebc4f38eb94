using Components.Lobby;
using Protocol.Lobby;

namespace Components.FreeRewardPopup;

public sealed class FreeRewardsInfo(FreeRewards freeRewards) : IHearsPlayerInfo
{
    public void Hear(PlayerInfo info, bool isAnotherPlayer)
    {
        freeRewards.State.Value = FreeRewardsState.Ready;
        freeRewards.CurrentLevel.Value = info.FreeRewardsLevel;
        freeRewards.TimerToReset = info.TimeToFreeRewards;
        freeRewards.UpdateStates();
    }
}
