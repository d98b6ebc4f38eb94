namespace Components.GameOver;

/// <param name="relatedType">The kind of reward whose picture has a place of its own on the card.</param>
public readonly record struct RewardPositionOverride(RewardType relatedType, Vector2 rectSizeOverride, Vector2 positionOverride);

/// <summary>When and how the cards of a result appear.</summary>
public static class GameOverRewardsSettings
{
    public const float ShowRewardsInitialDelay = 0.2f;
    public const float ShowRewardsInterval = 0.28f;

    /// <summary>How far below its place a card begins.</summary>
    public const float ShowRewardOffset = -60;

    public static readonly AnimationSettings ShowRewardSettings = new(0, 0.35f, Ease.OutBack);

    private static readonly RewardPositionOverride[] _rewardPositionOverrides =
        [new(RewardType.Chest, rectSizeOverride: new Vector2(154), positionOverride: new Vector2(0, 52))];

    public static bool HasPositionOverrides(IReward reward, out RewardPositionOverride found)
    {
        found = _rewardPositionOverrides.FirstOrDefault(one => one.relatedType == reward.RewardType);
        return found.rectSizeOverride != Vector2.Zero;
    }
}

/// <summary>What a match has brought, one card after the other.</summary>
public sealed class GameOverRewardsContentView : Component
{
    private const float PanelFade = 0.2f;
    private const float Gap = 16;
    private const float WidestCard = 292;
    private const float Margin = 34;
    private const float Narrowest = 600;

    private readonly List<GameOverRewardView> _initializedRewards = [];
    private Node _sheet = null!;
    private Node _container = null!;
    private Group _panel = null!;
    private GameOverRewardViewEmpty _emptyRewardsStub = null!;
    private Tween? _sequence;
    private float _widest;

    public void InitializeReward(IReward reward)
    {
        ShowCards(true);
        var card = _container.Child("Card").Centre(WidestCard, _container.Size.Y).Add<GameOverRewardView>();
        card.SetInitial();
        _initializedRewards.Add(card);
        Arrange();
        card.SetReward(reward);
    }

    public void ResetField()
    {
        _sequence?.Stop();
        foreach (var card in _initializedRewards)
            card.Node.Destroy();
        _initializedRewards.Clear();
        _panel.Alpha = 0;
        Node.SizeDelta = new Vector2(_widest, Node.Size.Y);
        _emptyRewardsStub.SetInitial();
        ShowCards(false);
    }

    /// <summary>It plays at once.</summary>
    public Tween GetShowRewardsSequence(Action? onCompleteAction = null)
    {
        var sequence = new Timeline().At(0, _panel.FadeTo(1, PanelFade));
        foreach (var (index, card) in _initializedRewards.Index())
            sequence.At(GameOverRewardsSettings.ShowRewardsInitialDelay + GameOverRewardsSettings.ShowRewardsInterval * index, card.GetShowAnimation());
        if (_initializedRewards.Count == 0)
        {
            _emptyRewardsStub.Speak();
            sequence.At(GameOverRewardsSettings.ShowRewardsInitialDelay, _emptyRewardsStub.GetShowAnimation());
        }
        return _sequence = sequence.On(Node).Ended(() => onCompleteAction?.Invoke());
    }

    public void HurryUp() => _sequence?.Stop(StopAt.EndWithSteps);

    protected override void Joined()
    {
        _widest = Node.Size.X;
        _panel = Node.Add<Group>();
        _sheet = Node.Child("Sheet").Fill();
        _sheet.Panel(Plates.Cream);
        _sheet.Child("Ribbon").Fasten(Anchors.Top, 0, 4, 440, 84).Ribbon(Ramp.Purple, Captions.Rewards, 46);
        _container = _sheet.Child("Cards").Fill(Margin, 68, Margin, 38);
        _emptyRewardsStub = Node.Child("Nothing").Fill().Add<GameOverRewardViewEmpty>();
        ShowCards(false);
    }

    private void ShowCards(bool shown) => (_sheet.Active, _emptyRewardsStub.Node.Active) = (shown, !shown);

    /// <summary>All cards have room side by side, and few don't look lost.</summary>
    private void Arrange()
    {
        var count = _initializedRewards.Count;
        var width = Math.Min(WidestCard, (_widest - 2 * Margin - Gap * (count - 1)) / count);
        Node.SizeDelta = new Vector2(Math.Max(Narrowest, count * (width + Gap) - Gap + 2 * Margin), Node.Size.Y);
        foreach (var (index, card) in _initializedRewards.Index())
            card.Node.Centre(width, _container.Size.Y, (index - (count - 1) / 2f) * (width + Gap));
    }
}
