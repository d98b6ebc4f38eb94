namespace Components.Common;

/// <summary>Rewards side by side, in the middle of their node. Many of them stand smaller.</summary>
public sealed class RewardRow : Component
{
    private const float Gap = 24;

    public void Setup(IReadOnlyList<IReward> rewards) => Setup(rewards.Count, (tile, index) => tile.Setup(rewards[index]));

    public void Setup(int count, Action<RewardView, int> setup)
    {
        foreach (var old in Node.Children.ToArray())
            old.Destroy();
        for (var index = 0; index < count; index++)
        {
            var tile = Node.Child("Reward").Centre(RewardView.Width, RewardView.Height, (index - (count - 1) / 2f) * (RewardView.Width + Gap));
            setup(tile.Add<RewardView>(), index);
        }
        Node.Scale = new Vector2(Math.Min(1, Node.Size.X / (count * (RewardView.Width + Gap) - Gap)));
    }
}
