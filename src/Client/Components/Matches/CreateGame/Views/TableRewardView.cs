namespace Components.CreateGame;

/// <summary>One thing that a match at a table may bring.</summary>
public sealed class TableRewardView : Component
{
    public const float Height = 68;

    private Image _icon = null!;
    private Label _counter = null!;

    public RewardType RewardType { get; private set; }

    /// <summary>A picture that can't be had leaves its place empty.</summary>
    public void SetRewardWithProvider(IIconsSpriteProvider provider, Reward reward)
    {
        RewardType = reward.RewardType;
        provider.SetIconMini(_icon, reward.RewardType, Life).Detach();
        UpdateValue(reward);
    }

    public void UpdateValue(Reward reward) => _counter.Text = reward.Name ?? "";

    protected override void Joined()
    {
        Node.Add(new Line { Gap = 16, FitsContent = true });
        _icon = Node.Child("Icon").Centre(Height, Height).Picture((Sprite?)null);
        _counter = Node.Child("Value").Centre(0, Height).Label("", Letters.Number.Sized(46));
        _counter.FitsContent = true;
    }
}
