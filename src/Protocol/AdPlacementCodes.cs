namespace Protocol;

/// <summary>What a rewarded advert is for. "{0}" stands for the id or value of the thing it is watched for.</summary>
public static class AdPlacementCodes
{
    public const string FREE_REWARDS = "_free";
    public const string BP_SPEED_UP = "_bp_rank_up";
    public const string BP_REWARD_X2 = "_bp_reward_x2_{0}";
    public const string LOT_ID = "_lotid{0}";
    public const string CHEST_SPEED_UP = "_chest{0}";
    public const string VIP_CHEST = "_vipchest";
    public const string EVENT_POINTS = "_event_points{0}";
    public const string EVENT_ELEVATOR = "_event_video_rewards";
}
