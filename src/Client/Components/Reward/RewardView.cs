namespace Components.Common;

/// <summary>One reward on a tile: its picture, and how much of it.</summary>
public sealed class RewardView : Component
{
    public const float Width = 264;
    public const float Height = 290;

    private static readonly TimeSpan _patience = TimeSpan.FromSeconds(5);

    private IIconsSpriteProvider _icons = null!;
    private Image _preview = null!;
    private Label _amount = null!;
    private AdvancedSpriteLoader? _loader;

    [Inject]
    public void Construct(IIconsSpriteProvider icons) => _icons = icons;

    /// <summary>A type without a picture of its own is shown by the reward's name.</summary>
    public void Setup(IReward reward)
    {
        _amount.Number(reward.Value);
        Load(reward).Detach();
    }

    /// <summary>For rewards of which only the picture's name is known.</summary>
    public void SetItem(string assetName, int count)
    {
        _amount.Number(count);
        ShowAsset(assetName);
    }

    protected override void Joined()
    {
        Node.Panel(Plates.Tile);
        var window = Node.Child("Window").Fill(10, 10, 10, 82);
        window.Panel(Plates.Window);
        window.Child("Light").Centre(240, 200).Panel(Plates.Glow).Alpha = 0.8f;
        _preview = window.Child("Preview").Centre(152, 152).Picture((Sprite?)null);
        _amount = Node.Child("Amount").Fill(14, Node.Size.Y - 80, 14, 8).Label("", Letters.Number.Sized(54));
    }

    private async Task Load(IReward reward)
    {
        if (!await _icons.SetIconBig(_preview, reward.RewardType, Life, _patience))
            ShowAsset(reward.Name);
    }

    private void ShowAsset(string? name)
    {
        _preview.Shown = false;
        _loader ??= _preview.Node.Parent!.Child("Asset").Centre(152, 152).LoadedPicture();
        _loader.AssetName = name;
    }
}
