using Protocol.Lobby;

namespace Components.Events.Combomania;

/// <summary>The rewards of all levels: a tile for each, and a wide one for the last.</summary>
public sealed class CombomaniaRewardsContentView : Component
{
    private const int Columns = 3;
    private const float Width = 308;
    private const float Height = 254;
    private const float Right = 326;
    private const float Down = 272;

    private readonly List<CombomaniaRewardMainAbstract> _rows = [];

    /// <summary>Tells the level that was pressed, from 0.</summary>
    public event Action<int>? OnRewardClick;

    /// <param name="stateOf">What is shown at first.</param>
    public void SetRewards(IReadOnlyList<CombomaniaLevel> levels, Func<int, CombomaniaRewardState> stateOf)
    {
        var watcher = Node.Get<NonBlockingRaycastInteraction>() ?? Node.Add<NonBlockingRaycastInteraction>();
        for (var level = 0; level < levels.Count; level++)
        {
            var isLast = level == levels.Count - 1;
            var (column, line) = (level % Columns, level / Columns);
            var tile = Node.Child($"Level{level + 1}").Place(column * Right, line * Down, isLast ? (Columns - 1 - column) * Right + Width : Width, Height);
            CombomaniaRewardMainAbstract row = isLast ? tile.Add<CombomaniaRewardMainFinalView>() : tile.Add<CombomaniaRewardMainDefaultView>();
            row.SetReward(levels[level], level, column == 0 ? AlignmentType.Left : column == Columns - 1 ? AlignmentType.Right : AlignmentType.Center);
            row.SetState(stateOf(level));
            row.Button.Clicked += () => Press(row);
            watcher.AddObjectToIgnoreList(tile);
            _rows.Add(row);
        }
        watcher.OnPointerDown += () => Explain(null);
    }

    public void UpdateRewardByIndex(int level, CombomaniaRewardState state)
    {
        if (level < _rows.Count && _rows[level].State != state)
            _rows[level].TransitToState(state);
    }

    public void SetRequestingAtIndex(int level, bool isRequesting) => _rows[level].SetRequesting(isRequesting);

    private void Press(CombomaniaRewardMainAbstract row)
    {
        Explain(row);
        OnRewardClick?.Invoke(_rows.IndexOf(row));
    }

    private void Explain(CombomaniaRewardMainAbstract? pressed)
    {
        foreach (var row in _rows)
            row.OnContextClick(row == pressed);
    }
}

/// <summary>What a level brings: locked, ready to be claimed, or taken. One that is still locked tells what it is when it is pressed.</summary>
public abstract class CombomaniaRewardMainAbstract : Component
{
    private const double Shake = 0.35;
    private const double Drop = 0.3;

    private static readonly SparkStyle _joy = new(Plates.Spark)
    {
        Burst = 22, Seconds = 0.1f, Life = (0.45f, 0.9f), Speed = (260, 620), Size = (22, 46), Shrinks = 0.2f, Weight = 500, Spread = 0.5f,
        Colours = [Colour.White, EventRamps.Combomania.Top, Ramp.Gold.Top],
    };

    private Image _glow = null!;
    private Image _plate = null!;
    private Node _number = null!;
    private Node _padlock = null!;
    private Image _padlockPicture = null!;
    private Node _taken = null!;
    private Node _check = null!;
    private Node _loader = null!;
    private Sparks _sparks = null!;
    private Tween? _running;
    private Tween? _idle;

    public CombomaniaRewardState State { get; private set; }
    public Button Button { get; private set; } = null!;

    /// <summary>The green strip that asks to be pressed.</summary>
    protected Node Claim { get; private set; } = null!;
    protected Node Content { get; private set; } = null!;

    protected abstract Sprite Plate { get; }
    protected abstract Sprite ReadyPlate { get; }

    /// <summary>Tells what it is.</summary>
    protected abstract RewardContextPopupAbstract Bubble { get; }

    public void SetReward(CombomaniaLevel level, int index, AlignmentType alignment)
    {
        _number.Need<Label>().Number(index + 1);
        Fill(level);
        Bubble.SetAlignmentType(alignment);
    }

    /// <summary>At once.</summary>
    public void SetState(CombomaniaRewardState state)
    {
        _running?.Stop(StopAt.EndWithSteps);
        State = state;
        var (isLocked, isReady) = (state == CombomaniaRewardState.NotReached, state == CombomaniaRewardState.Available);
        _number.Active = _padlock.Active = isLocked;
        Claim.Active = isReady;
        _taken.Active = state == CombomaniaRewardState.Claimed;
        _plate.Sprite = isReady ? ReadyPlate : Plate;
        Button.Interactable = state != CombomaniaRewardState.Claimed;
        Arrange(isReady);
        Pulse(isReady);
    }

    public void TransitToState(CombomaniaRewardState state)
    {
        SetRequesting(false);
        Bubble.DoHide();
        if (state == CombomaniaRewardState.NotReached)
            SetState(state);
        else if (state == CombomaniaRewardState.Available)
            Unlock();
        else
            Collect();
    }

    public void SetRequesting(bool isRequesting) => _loader.Active = isRequesting;

    /// <param name="isThis">Otherwise the player has pressed something else.</param>
    public void OnContextClick(bool isThis)
    {
        if (isThis && State == CombomaniaRewardState.NotReached)
            Bubble.ToggleVisibility();
        else
            Bubble.DoHide();
    }

    protected override void Joined()
    {
        _glow = Node.Child("Glow").Fill(-70).Panel(Plates.Glow);
        Content = Node.Child("Tile").Fill();
        _plate = Content.Panel(Plate);
        Build();
        Claim.Panel(Plates.Button(Ramp.Green, 7));
        Claim.Child("Caption").Fill(14, 0, 14, 4).Term(Captions.Combomania.Claim, Ramp.Green.Text(38));
        _taken = Content.Child("Taken").Fill();
        _taken.Panel(CombomaniaPlates.Taken);
        _check = _taken.Child("Check").Fasten(Anchors.BottomRight, -36, 36, 88, 88);
        _check.Panel(Plates.Badge(Ramp.Green));
        _check.Child("Picture").Centre(50, 50).Picture(Art.Icons.Check);
        _number = Content.Child("Number").Fasten(Anchors.TopLeft, 32, -30, 62, 62);
        _number.Panel(CombomaniaPlates.Number);
        _number.Label("", Letters.OnSign);
        _padlock = Content.Child("Padlock").Fasten(Anchors.TopRight, -28, -24, 62, 62);
        _padlockPicture = _padlock.Picture(Art.Icons.Padlock);
        _loader = Content.Child("Loader").Centre(96, 96, 0, 20);
        _loader.Spinner();
        _loader.Active = false;
        _sparks = Node.Child("Sparks").Fill(30).Add(new Sparks(_joy));
        Button = Node.Add<Button>();
        Node.Add(new PlaySoundComponent(Sounds.ButtonClick));
    }

    protected abstract void Build();
    protected abstract void Fill(CombomaniaLevel level);

    /// <summary>The green strip needs room.</summary>
    protected virtual void Arrange(bool isReady) { }

    /// <param name="x">Of its upper left corner.</param>
    protected void PlaceClaim(float x, float y, float width, float height) => Claim = Content.Child("Claim").Place(x, y, width, height);

    /// <summary>The padlock shakes and falls off, and the tile lights up.</summary>
    private void Unlock()
    {
        _idle?.Stop();
        _running?.Stop(StopAt.EndWithSteps);
        State = CombomaniaRewardState.Available;
        var place = _padlock.Anchored;
        _running = new Timeline()
            .At(0, _padlock.Shake(Shake, Vector2.Zero, degrees: 16, swings: 6, fades: false))
            .At(Shake, _padlock.MoveBy(new Vector2(0, -90), Drop).Ease(Ease.InQuad))
            .At(Shake + 0.1, _padlockPicture.FadeTo(0, Drop - 0.1))
            .Call(Shake + Drop, () =>
            {
                (_padlock.Anchored, _padlockPicture.Alpha) = (place, 1);
                SetState(CombomaniaRewardState.Available);
            })
            .At(Shake + Drop, Content.ScaleTo(1, 0.3).FromLater(new Vector2(1.08f)).Ease(Ease.OutBack))
            .On(Node);
    }

    private void Collect()
    {
        SetState(CombomaniaRewardState.Claimed);
        _sparks.Play();
        _running = new Timeline()
            .At(0, Content.ScaleTo(1, 0.35).From(new Vector2(1.12f)).Ease(Ease.OutBack))
            .At(0, _taken.Need<Image>().FadeTo(1, 0.35).From(0))
            .At(0.1, _check.ScaleTo(1, 0.35).From(Vector2.Zero).Ease(Ease.OutBack))
            .On(Node);
    }

    private void Pulse(bool isOn)
    {
        _idle?.Stop();
        _glow.Node.Active = isOn;
        _glow.Alpha = 1;
        if (isOn)
            _idle = _glow.FadeTo(0.45f, 0.9).Ease(Ease.InOutSine).Loop(Tween.Endless, back: true);
    }
}

/// <summary>A level with one reward.</summary>
public sealed class CombomaniaRewardMainDefaultView : CombomaniaRewardMainAbstract
{
    private Node _window = null!;
    private Node _icon = null!;
    private Label _amount = null!;
    private RewardDescriptionContextPopupView _bubble = null!;

    protected override Sprite Plate => CombomaniaPlates.Tile;
    protected override Sprite ReadyPlate => CombomaniaPlates.ReadyTile;
    protected override RewardContextPopupAbstract Bubble => _bubble;

    protected override void Build()
    {
        _window = Content.Child("Window").Fill(10, 10, 10, 76);
        _window.Panel(CombomaniaPlates.Window);
        _icon = Content.Child("Icon").Centre(130, 130, 0, 33);
        _icon.Add<RewardPicture>();
        _amount = Content.Child("Amount").Fill(14, 184, 14, 10).Label("", Letters.Number.Sized(48));
        PlaceClaim(18, 168, 272, 68);
    }

    protected override void Fill(CombomaniaLevel level)
    {
        var reward = level.Rewards[0];
        _icon.Need<RewardPicture>().Show(Common.Reward.Of(reward));
        _amount.Plain = reward.Value.Written();
        _bubble = Node.Add(new RewardDescriptionContextPopupView(Captions.Combomania.AboutReward));
        _bubble.SetRewards(reward, disabled: false);
    }

    protected override void Arrange(bool isReady)
    {
        _window.Active = !isReady;
        _icon.Centre(130, 130, isReady ? -62 : 0, isReady ? 43 : 33);
        if (isReady)
            _amount.Node.Fill(180, 8, 18, 186);
        else
            _amount.Node.Fill(14, 184, 14, 10);
        _amount.Align = isReady ? Align.Right : Align.Middle;
    }
}

/// <summary>The last level: the prize that only this event gives, and what comes with it.</summary>
public sealed class CombomaniaRewardMainFinalView : CombomaniaRewardMainAbstract
{
    private IIconsSpriteProvider _icons = null!;
    private Node _prize = null!;
    private Node _others = null!;
    private RewardsContextPopupView _bubble = null!;

    [Inject]
    public void Construct(IIconsSpriteProvider icons) => _icons = icons;

    protected override Sprite Plate => CombomaniaPlates.LastTile;
    protected override Sprite ReadyPlate => CombomaniaPlates.LastTile;
    protected override RewardContextPopupAbstract Bubble => _bubble;

    protected override void Build()
    {
        var light = Content.Child("Light").Fasten(Anchors.Left, 150, 0, 280, 250);
        light.Panel(Plates.Glow).Alpha = 0.8f;
        _prize = Content.Child("Prize").Fasten(Anchors.Left, 150, 0, 210, 210);
        _prize.Add<RewardPicture>();
        _others = Content.Child("Others").Fasten(Anchors.Right, -186, 0, 324, 170);
        _others.Child("Row").Fill().Add<RewardRow>();
        PlaceClaim(288, 168, 322, 68);
    }

    protected override void Fill(CombomaniaLevel level)
    {
        _prize.Need<RewardPicture>().Show(Common.Reward.Of(level.Rewards[0]));
        _others.Find("Row")!.Need<RewardRow>().Setup([.. level.Rewards.Skip(1).Select(Common.Reward.Of)]);
        _bubble = Node.Add<RewardsContextPopupView>();
        _bubble.SetRewards(_icons, level.Rewards, disabled: false);
    }

    /// <summary>What comes with it makes room for the strip.</summary>
    protected override void Arrange(bool isReady) => (_others.Anchored, _others.Scale) = (new Vector2(-186, isReady ? 46 : 0), new Vector2(isReady ? 0.82f : 1));
}
