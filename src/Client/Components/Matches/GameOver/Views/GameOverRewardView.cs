namespace Components.GameOver;

/// <summary>Comes up from below while it fades in.</summary>
public abstract class RisingView : Component
{
    private Group _canvasGroup = null!;

    protected Node Content { get; private set; } = null!;

    public void SetInitial()
    {
        _canvasGroup.Alpha = 0;
        Content.Anchored = new Vector2(0, GameOverRewardsSettings.ShowRewardOffset);
    }

    public Tween GetShowAnimation()
    {
        var (start, duration, curve) = GameOverRewardsSettings.ShowRewardSettings;
        return new Timeline()
            .At(start, _canvasGroup.FadeTo(1, duration).Ease(curve))
            .At(start, Content.MoveTo(Vector2.Zero, duration).Ease(curve))
            .On(Node);
    }

    protected override void Joined()
    {
        _canvasGroup = Node.Add<Group>();
        Content = Node.Child("Content").Fill();
    }
}

/// <summary>One reward: its picture, and how much of it. A chest says its name.</summary>
public sealed class GameOverRewardView : RisingView
{
    private const float CommonFontSize = 60;
    private const float ChestFontSize = 36;
    private const float PictureSize = 160;

    private IIconsSpriteProvider _icons = null!;
    private Node _rewardRect = null!;
    private Label _rewardDescription = null!;

    [Inject]
    public void Construct(IIconsSpriteProvider icons) => _icons = icons;

    public void SetReward(IReward reward)
    {
        var hasOverrides = GameOverRewardsSettings.HasPositionOverrides(reward, out var place);
        if (hasOverrides)
            (_rewardRect.SizeDelta, _rewardRect.Anchored) = (place.rectSizeOverride, place.positionOverride);
        if (reward.RewardType == RewardType.Chest)
        {
            var picture = _rewardRect.LoadedPicture();
            picture.DefaultAssetName = ChestPictures.Any;
            picture.AssetName = ChestPictures.Of(reward.Name);
        }
        else
        {
            _icons.SetIconBig(_rewardRect.Picture((Sprite?)null), reward.RewardType, Life, IIconsSpriteProvider.Patience).Detach();
        }
        SetRewardDescription(reward);
    }

    protected override void Joined()
    {
        base.Joined();
        Content.Panel(Plates.Tile);
        Content.Child("Light").Centre(240, 200, 0, 40).Panel(Plates.Glow).Alpha = 0.8f;
        _rewardRect = Content.Child("Reward").Centre(PictureSize, PictureSize, 0, 42);
        _rewardDescription = Content.Child("Description").Fill().Label("", Letters.Number, Fit.Wrap);
    }

    private void SetRewardDescription(IReward reward)
    {
        var isChest = reward.RewardType == RewardType.Chest;
        _rewardDescription.Node.Fill(12, isChest ? 162 : 180, 12, isChest ? 8 : 20);
        _rewardDescription.Size = isChest ? ChestFontSize : CommonFontSize;
        _rewardDescription.Text = isChest ? InTwoLines(GameLoop.Current.Terms.Text(reward.Name + " chest")) : $"+{reward.Value}";
    }

    /// <summary>The last line stays alone, all others become one.</summary>
    private static string InTwoLines(string text) =>
        text.Split('\n') is [.. { Length: > 1 } first, var last] ? $"{string.Join(' ', first)}\n{last}" : text;
}

/// <summary>When a match has brought nothing, the host himself has a word for the player.</summary>
public sealed class GameOverRewardViewEmpty : RisingView
{
    private const float HostSize = 680;

    private IGameRoomData _room = null!;
    private Puppet _host = null!;
    private Label _word = null!;

    [Inject]
    public void Construct(IGameRoomData room) => _room = room;

    /// <summary>At the practice table nothing was to be had, and he says where it is.</summary>
    public void Speak()
    {
        _word.Term(_room.Bet == 0 ? Captions.Over.Practice : Captions.Over.NoRewards);
        _host.Play(Figures.Mascot.Cheer, ended: () => _host.Play(Figures.Mascot.Idle, loop: true));
    }

    protected override void Joined()
    {
        base.Joined();
        Content.Child("Light").Fasten(Anchors.BottomLeft, 230, 300, 1100, 1100).Panel(Plates.Glow).Alpha = 0.6f;
        _host = Content.Child("Host").Fasten(Anchors.BottomLeft, 220, HostSize / 2 - 10, HostSize, HostSize).Figure(Figures.Mascot.File, Figures.Mascot.Idle);
        _word = Content.Child("Word").Fasten(Anchors.BottomRight, -236, 400, 472, 290).Bubble(Letters.Heading.Sized(44), beak: 0.12f);
    }
}
