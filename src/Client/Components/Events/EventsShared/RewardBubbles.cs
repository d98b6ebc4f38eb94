using Reward = Protocol.Settings.Reward;

namespace Components.Events;

/// <summary>On which side of its tile a bubble extends.</summary>
public enum AlignmentType
{
    /// <summary>To the right, for a tile at the left edge.</summary>
    Left = 0,
    Center = 1,
    Right = 2,
}

/// <summary>A speech bubble above a reward's tile that tells what it is. Taps on the tile, and on the bubble itself, open and close it.</summary>
public abstract class RewardContextPopupAbstract : Component
{
    private const float PositionXOffset = 100;
    private const float Beak = 34;
    private const double Showing = 0.2;
    private const double Hiding = 0.12;

    private Tween? _animation;
    private bool _isShown;
    private bool _isDisabled;

    protected Node Body { get; private set; } = null!;
    protected Image Background { get; private set; } = null!;

    protected abstract Vector2 Size { get; }

    public void SetAlignmentType(AlignmentType alignment)
    {
        var beak = alignment switch
        {
            AlignmentType.Left => PositionXOffset / Size.X,
            AlignmentType.Right => 1 - PositionXOffset / Size.X,
            _ => 0.5f,
        };
        Background.Sprite = Plates.Bubble(beak);
        Body.Pivot = new Vector2(beak, 0);
        Body.Anchored = new Vector2(0, Beak);
    }

    /// <summary>The bubble of a disabled reward can only be closed.</summary>
    public void SetRewardDisabled(bool disabled) => _isDisabled = disabled;

    public void ToggleVisibility()
    {
        if (_isShown || _isDisabled)
            DoHide();
        else
            DoShow();
    }

    public void DoShow()
    {
        if (_isShown)
            return;
        _animation?.Stop();
        Body.Active = true;
        _animation = Body.ScaleTo(1, Showing).From(Vector2.Zero).Ease(Ease.OutBack).Ended(() => _isShown = true);
    }

    public void DoHide()
    {
        if (!_isShown)
            return;
        _animation?.Stop();
        _animation = Body.ScaleTo(0, Hiding).From(Vector2.One).Ease(Ease.InCubic).Ended(() => Body.Active = _isShown = false);
    }

    protected override void Joined()
    {
        // It stands on the upper edge of the tile, whose node this is.
        Body = Node.Child("Bubble").Fasten(Anchors.Top, 0, 0, Size.X, Size.Y);
        Body.IgnoresLayout = true;
        Background = Body.Panel(Plates.Bubble(0.5f));
        Body.Add<Button>().Clicked += ToggleVisibility;
        SetAlignmentType(AlignmentType.Center);
        Fill(Body);
        Body.Scale = Vector2.Zero;
        Body.Active = false;
    }

    protected abstract void Fill(Node body);
}

/// <summary>An icon with a count.</summary>
public sealed class RewardCounterView : Component
{
    private Image _icon = null!;
    private Label _count = null!;

    public void SetReward(IIconsSpriteProvider icons, Reward reward)
    {
        icons.SetIconMini(_icon, reward.Type, Life, IIconsSpriteProvider.Patience).Detach();
        _count.Number(reward.Value);
    }

    protected override void Joined()
    {
        var height = Node.Size.Y;
        _icon = Node.Child("Icon").Place(0, 0, height, height).Picture((Sprite?)null);
        _count = Node.Child("Count").Fill(left: height + 8).Label("", Letters.Number.Sized(height * 0.62f));
        _count.Align = Align.Left;
    }
}

/// <summary>Lists what a reward contains, up to four things.</summary>
public sealed class RewardsContextPopupView : RewardContextPopupAbstract
{
    private const int Most = 4;

    private readonly List<RewardCounterView> _counters = [];

    protected override Vector2 Size => new(380, 170);

    public void SetRewards(IIconsSpriteProvider icons, IReadOnlyList<Reward> rewards, bool disabled)
    {
        SetRewardDisabled(disabled);
        foreach (var (index, counter) in _counters.Index())
        {
            counter.Node.Active = index < rewards.Count;
            if (index < rewards.Count)
                counter.SetReward(icons, rewards[index]);
        }
    }

    protected override void Fill(Node body)
    {
        for (var i = 0; i < Most; i++)
            _counters.Add(body.Child($"Reward{i}").Place(24 + i % 2 * 176, 20 + i / 2 * 68, 168, 60).Add<RewardCounterView>());
    }
}

/// <summary>Says in words what a reward is.</summary>
public sealed class RewardDescriptionContextPopupView(string descriptionKey) : RewardContextPopupAbstract
{
    private Label _text = null!;
    private Label _reward = null!;

    protected override Vector2 Size => new(400, 150);

    public void SetRewards(Reward reward, bool disabled)
    {
        SetRewardDisabled(disabled);
        _reward.Term($"rewards/{reward.Type}");
    }

    protected override void Fill(Node body)
    {
        _text = body.Child("Text").Place(20, 14, 360, 60).Term(descriptionKey, Letters.Caption);
        _reward = body.Child("Reward").Place(20, 70, 360, 64).Label("", Letters.Heading.Sized(38));
    }
}
