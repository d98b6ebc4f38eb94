namespace Components.Common;

/// <summary>The picture of a reward, as large as its node: that of its type, or by its name where the type has none of its own.</summary>
public sealed class RewardPicture : Component
{
    private static readonly TimeSpan _patience = TimeSpan.FromSeconds(5);

    private IIconsSpriteProvider _icons = null!;
    private Image _icon = null!;
    private AdvancedSpriteLoader? _loader;

    [Inject]
    public void Construct(IIconsSpriteProvider icons) => _icons = icons;

    public void Show(IReward reward) => Load(reward).Detach();

    /// <summary>For one of which only the picture's name is known.</summary>
    public void Show(string? assetName)
    {
        _icon.Shown = false;
        _loader ??= Node.Child("Asset").Fill().LoadedPicture();
        _loader.AssetName = assetName;
    }

    protected override void Joined() => _icon = Node.Child("Icon").Fill().Picture((Sprite?)null);

    private async Task Load(IReward reward)
    {
        if (!await _icons.SetIconBig(_icon, reward.RewardType, Life, _patience))
            Show(reward.Name);
    }
}
