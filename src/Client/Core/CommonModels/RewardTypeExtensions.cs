namespace Core;

public static class RewardTypeExtensions
{
    /// <summary>Whether it is a whole thing that the player then owns.</summary>
    public static bool IsCollectableItem(this RewardType type) => type is RewardType.Emoji or RewardType.Dice or RewardType.Cup;
}
