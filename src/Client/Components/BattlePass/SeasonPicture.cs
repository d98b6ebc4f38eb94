namespace Components.BattlePass;

/// <summary>The picture of a reward, as large as its node: that of its kind, or its own where the kind has none. An emoji moves.</summary>
public sealed class SeasonPicture : Component
{
    private IIconsSpriteProvider _icons = null!;
    private Image _image = null!;

    [Inject]
    public void Construct(IIconsSpriteProvider icons) => _icons = icons;

    public void Show(IReward reward)
    {
        if (reward.RewardType == RewardType.Emoji)
            Node.Add(new EmojiLoader(_image)).AssetName = reward.Name;
        else
            Load(reward).Detach();
    }

    protected override void Joined() => _image = Node.Child("Image").Fill().Picture((Sprite?)null);

    private async Task Load(IReward reward)
    {
        if (!await _icons.SetIconBig(_image, reward.RewardType, Life, IIconsSpriteProvider.Patience))
            Node.Child("Own").Fill().SmallLoadedPicture().AssetName = reward.Name;
    }
}
