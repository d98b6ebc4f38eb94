namespace Components.Events.Elevator;

/// <summary>The hotel: a ground floor, a floor for each prize, a roof, and the lift that rides up in it.</summary>
public sealed class EventElevatorView : Component
{
    private const float GroundHeight = 560;
    private const float RoofHeight = 520;

    /// <summary>Of the ground's floor; the promenade lies below it.</summary>
    private const float GroundFloor = 264;

    /// <summary>Where the floor on which the lift stands is seen, above the buttons.</summary>
    private const float FocusHeight = 260;

    private const double TransitionRewardDelay = 0.9;
    private const double FocusTransitionDelay = 1.3;

    private readonly List<FloorView> _floors = [];
    private ScrollView _scroll = null!;
    private Node _rope = null!;
    private ElevatorView _elevator = null!;

    public required PushButton WatchAdsButton { get; init; }
    public required Node WatchAdsCooldown { get; init; }
    public required Label WatchAdsCooldownLabel { get; init; }
    public required PushButton PurchaseButton { get; init; }
    public required Badge Benefit { get; init; }
    public required EventHead Head { get; init; }
    public required Node Tower { get; init; }

    /// <summary>Builds the tower anew.</summary>
    public void SetupScene(IReadOnlyList<IReward> rewards, int level)
    {
        var content = _scroll.Content;
        content.SizeDelta = new Vector2(0, GroundHeight + rewards.Count * ElevatorPlates.FloorHeight + RoofHeight);
        foreach (var old in _floors)
            old.Node.Destroy();
        _floors.Clear();
        foreach (var (index, reward) in rewards.Index())
        {
            var paper = ElevatorPlates.Floors[index == rewards.Count - 1 ? ^1 : index % (ElevatorPlates.Floors.Count - 1)];
            var floor = content.Child($"Floor{index + 1}")
                .Fasten(Anchors.Bottom, 0, HeightOf(index + 1) + ElevatorPlates.FloorHeight / 2, ElevatorPlates.FloorWidth, ElevatorPlates.FloorHeight).Add(new FloorView(paper));
            floor.Setup(index + 1, reward);
            floor.SetReached(index < level);
            _floors.Add(floor);
        }
        _rope.Index = _elevator.Node.Index = int.MaxValue;
        Stand(level);
        ShowWays(level);
    }

    /// <summary>The player sees the roof first, and then looks down to where he stands.</summary>
    public async Task InitialAnimation(int level, CancellationToken token)
    {
        _scroll.Vertical = false;
        Focus(_floors.Count + 1);
        var down = Look(level, 1.4).Ease(Ease.InOutCubic);
        await down.Done(token);
        _elevator.Wave();
        _scroll.Vertical = true;
    }

    /// <summary>The lift rides up to a floor, and its prize is taken.</summary>
    public async Task UnlockLevel(int level, ISoundPlayer sounds, Clock clock, CancellationToken token)
    {
        _scroll.Vertical = false;
        try
        {
            Focus(level - 1);
            _elevator.Press();
            await clock.Seconds(ElevatorView.ActivateDuration, token);
            _elevator.RideTo(CarHeight(level));
            Tweening.Of(Node, () => _rope.SizeDelta.Y, height => _rope.SizeDelta = _rope.SizeDelta with { Y = height }, RopeOf(level), TransitionRewardDelay).Ease(Ease.InOutCubic);
            await clock.Seconds(TransitionRewardDelay, token);
            _elevator.SetLevelIndicator(level);
            sounds.Play(Sounds.RewardCollect);
            _floors[level - 1].Collect();
            await clock.Seconds(FocusTransitionDelay - TransitionRewardDelay, token);
            await Look(level, 0.5).Ease(Ease.InOutCubic).Done(token);
        }
        finally
        {
            // Whatever ended it early, everything stands where it belongs.
            foreach (var (index, floor) in _floors.Index())
                if (index < level)
                    floor.SetReached(true);
            Stand(level);
            ShowWays(level);
            _scroll.Vertical = true;
        }
    }

    public void SetAdsCooldownTimeLeft(int seconds)
    {
        WatchAdsCooldownLabel.Text = TimeSpan.FromSeconds(seconds).TimerTextFormatter();
        WatchAdsCooldown.Active = seconds > 0;
        WatchAdsButton.Interactable = seconds <= 0 && !WatchAdsButton.Busy;
    }

    protected override void Joined()
    {
        _scroll = Tower.Scroll();
        var content = _scroll.Content;
        content.Child("Street").Fasten(Anchors.Bottom, 0, GroundHeight / 2, ElevatorPlates.FloorWidth + 2 * ElevatorPlates.Wings, GroundHeight).Panel(ElevatorPlates.Street);
        content.Child("Sky").Fasten(Anchors.Top, 0, -RoofHeight / 2, ElevatorPlates.FloorWidth + 2 * ElevatorPlates.Wings, RoofHeight).Panel(ElevatorPlates.Sky);
        content.Child("Ground").Fasten(Anchors.Bottom, 0, GroundHeight / 2, ElevatorPlates.FloorWidth, GroundHeight).Picture(Art.Elevator.Ground);
        content.Child("Roof").Fasten(Anchors.Top, 0, -RoofHeight / 2, ElevatorPlates.FloorWidth, RoofHeight).Picture(Art.Elevator.Roof);
        _rope = content.Child("Rope").Fasten(Anchors.Top, -315, -RoofHeight, 10, 0);
        _rope.Pivot = new Vector2(0.5f, 1);
        _rope.Panel(ElevatorPlates.Rope);
        _elevator = content.Child("Lift").Fasten(Anchors.Bottom, -315, 0, ElevatorView.Width, ElevatorView.Height).Add<ElevatorView>();
    }

    /// <summary>Of a floor's lower edge, from the foot of the tower.</summary>
    private static float HeightOf(int level) => level == 0 ? GroundFloor : GroundHeight + (level - 1) * ElevatorPlates.FloorHeight;

    private static float CarHeight(int level) => HeightOf(level) + 22 + ElevatorView.Height / 2;

    private float RopeOf(int level) => (_floors.Count * ElevatorPlates.FloorHeight) + GroundHeight - CarHeight(level) - ElevatorView.Height / 2 + 12;

    private void Stand(int level)
    {
        _elevator.Node.Anchored = _elevator.Node.Anchored with { Y = CarHeight(level) };
        _rope.SizeDelta = new Vector2(10, RopeOf(level));
        _elevator.SetLevelIndicator(level);
    }

    /// <summary>At the top there is nothing more to ride for.</summary>
    private void ShowWays(int level) => WatchAdsButton.Node.Active = level < _floors.Count;

    private void Focus(int level) => _scroll.Content.Anchored = new Vector2(0, PlaceFor(level));

    private ValueTween<float> Look(int level, double seconds) => _scroll.Content.MoveToY(PlaceFor(level), seconds);

    private float PlaceFor(int level)
    {
        var room = Math.Max(0, _scroll.Content.Size.Y - Tower.Size.Y);
        return room - Math.Clamp(HeightOf(Math.Max(0, level)) - FocusHeight, 0, room);
    }
}
