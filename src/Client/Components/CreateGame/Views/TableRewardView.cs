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
        Node.SizeDelta = new Vector2(270, Height);
        _icon = Node.Child("Icon").Fasten(Anchors.Left, Height / 2, 0, Height, Height).Picture((Sprite?)null);
        _counter = Node.Child("Value").Fill(left: Height + 16).Label("", Letters.Number.Sized(46));
        _counter.Align = Align.Left;
    }
}
