namespace Core;

public sealed class OpenBattlePassSignal;

public sealed class ShowRewardedVideoForDobrixPointsSignal(int level)
{
    public int Level => level;
}

public sealed class LeaveBattlePassPopupResultSignal(bool leaveBattlePass)
{
    public bool LeaveBattlePass => leaveBattlePass;
}
