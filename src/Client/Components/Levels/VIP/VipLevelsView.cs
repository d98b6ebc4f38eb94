namespace Components.VIP;

/// <summary>
/// All levels of the club one below the other, and the way beside them with the player's picture on it. Its node is the
/// content that scrolls.
/// </summary>
public sealed class VipLevelsView(ScrollView scroll) : Component
{
    private const float Top = 36;
    private const float Spacing = 30;
    private const float Bottom = 70;

    /// <summary>How far below the window's upper edge the player's picture stands when the view follows it.</summary>
    private const float Focus = 400;

    private readonly List<VipLevelContentView> _levels = [];
    private Node _walked = null!;
    private Node _marker = null!;
    private Node _points = null!;
    private float _position;

    public AvatarFrame Avatar { get; private set; } = null!;

    /// <summary>More points, for gold.</summary>
    public PushButton BuyPointsButton { get; private set; } = null!;

    public void Setup(IReadOnlyList<VIPLevelModel> levels)
    {
        foreach (var old in _levels)
            old.Node.Destroy();
        _levels.Clear();
        var y = Top;
        foreach (var level in levels)
        {
            var height = VipLevelContentView.HeightOf(level);
            var entry = Node.Child($"Level{level.VIPLvl}").Place(150, y, 898, height).Add<VipLevelContentView>();
            entry.Setup(level);
            _levels.Add(entry);
            y += height + Spacing;
        }
        Node.SizeDelta = new Vector2(0, y - Spacing + Bottom);
        // They lie above the entries.
        _marker.Index = Node.Children.Count - 1;
    }

    /// <summary>What the entries say of the player, who has so many points on his level.</summary>
    public void Show(int level, int points, bool isMember)
    {
        foreach (var (index, entry) in _levels.Index())
            entry.SetState(isReached: index < level, points: index == level ? points : 0, isMember);
        Position = PlaceOf(level, points);
        _points.Active = BuyPointsButton.Node.Active = level < _levels.Count;
    }

    /// <summary>The level has been reached before the player's eyes.</summary>
    public void Celebrate(int level) => _levels[level - 1].Celebrate();

    /// <summary>Walks on the level's part of the way; the caption of the next level counts along.</summary>
    public Tween Walk(int level, int from, int to, double seconds) => new Timeline()
        .At(0, Tweening.Of(Node, () => (float)from, points =>
        {
            Position = PlaceOf(level, points);
            _levels[level].SetPoints((int)points);
        }, to, seconds).Ease(Ease.InOutSine))
        .At(0, Follow(level, to, seconds))
        .On(Node);

    public Tween Follow(int level, int points, double seconds) => scroll.Content.MoveToY(ScrollFor(PlaceOf(level, points)), seconds);

    public void Follow(int level, int points) => scroll.Content.Anchored = new Vector2(scroll.Content.Anchored.X, ScrollFor(PlaceOf(level, points)));

    protected override void Joined()
    {
        Node.Child("Way").Fill(62, Top, View.PageWidth - 96, Bottom).Panel(VipPlates.Way);
        _walked = Node.Child("Walked");
        _walked.Panel(VipPlates.Walked);
        _marker = Node.Child("Player").Place(26, 0, 106, 106);
        Avatar = _marker.Child("Avatar").Fill().Add<AvatarFrame>();
        BuyPointsButton = _marker.Child("Buy").Fasten(Anchors.Bottom, 0, -74, 124, 76).Add(new PushButton(Ramp.Green, 32)).Sounding();
        _points = _marker.Child("Points").Fasten(Anchors.Bottom, 0, -18, 52, 52);
        _points.Picture(Art.Vip.Points);
        Position = 0;
    }

    /// <summary>How far the player has come, from the upper end of the first level.</summary>
    private float Position
    {
        get => _position;
        set
        {
            _position = value;
            _walked.Place(67, Top + 5, 24, Math.Max(24, value));
            _marker.Place(26, Top + value - 30, 106, 106);
        }
    }

    /// <summary>A level's part of the way is as long as its entry. The last one has no end.</summary>
    private float PlaceOf(int level, float points)
    {
        if (_levels.Count == 0)
            return 0;
        var (entry, next) = (_levels[Math.Clamp(level, 1, _levels.Count) - 1], _levels.ElementAtOrDefault(level));
        var way = next == null ? 0 : Math.Clamp(points / next.Required, 0, 1) * (next.Top - entry.Top);
        return entry.Top - Top + way;
    }

    private float ScrollFor(float position) => Math.Clamp(position - Focus, 0, Math.Max(0, Node.Size.Y - scroll.Viewport.Size.Y));
}

/// <summary>One level: what reaching it brings, what the gift chest holds for its members, and their perks.</summary>
public sealed class VipLevelContentView : Component
{
    private const float PerksTop = 242;
    private const float PerkHeight = 62;
    private const float PerksBottom = 34;

    private readonly List<Image> _fields = [];
    private Label _progressStatusCaption = null!;
    private Node _padlock = null!;
    private Node _check = null!;

    /// <summary>The level is reached, and waits for the membership.</summary>
    private Node _crown = null!;

    /// <summary>Points that lead here from the level below.</summary>
    public float Required { get; private set; }
    public float Top { get; private set; }

    public static float HeightOf(VIPLevelModel level) => PerksTop + PerkLines(level).Count() * PerkHeight + PerksBottom;

    public void Setup(VIPLevelModel level)
    {
        Required = Math.Max(1, level.VipPoints);
        Top = -Node.Anchored.Y - Node.Size.Y / 2;
        Node.Panel(Plates.CreamCard);
        var title = Node.Child("Title").Place(40, 26, 430, 70).Label($"{GameLoop.Current.Terms.Text(Captions.Vip.Level)} {level.VIPLvl}", Letters.Heading.Sized(46));
        title.Align = Align.Left;
        _progressStatusCaption = Node.Child("Progress").Place(440, 30, 346, 62).Label("", Letters.Word.Sized(36));
        _progressStatusCaption.Align = Align.Right;
        _padlock = Node.Child("Padlock").Place(800, 26, 68, 68);
        _padlock.Picture(Art.Icons.Padlock);
        _check = Node.Child("Check").Place(804, 28, 62, 62);
        _check.Panel(LobbyPlates.Check);
        _check.Child("Sign").Fill(10).Picture(Art.Icons.Check);
        _crown = Node.Child("Crown").Place(800, 24, 70, 70);
        _crown.Picture(Art.Icons.Crown);

        Field(Node.Child("LevelRewards").Place(34, 106, 336, 128), Captions.Vip.LevelRewards, level.LevelRewards);
        Field(Node.Child("ChestRewards").Place(384, 106, 480, 128), Captions.Vip.DailyChest, level.FreeChestRewards);
        foreach (var (index, (picture, term, value)) in PerkLines(level).Index())
        {
            var line = Node.Child("Perk").Place(40, PerksTop + index * PerkHeight, 818, PerkHeight);
            line.Child("Logo").Fasten(Anchors.Left, 30, 0, 54, 54).LoadedPicture().AssetName = picture;
            var text = line.Child("Text").Fill(left: 74).Label("", Letters.Body.Sized(32));
            text.Term(term, value);
            text.Align = Align.Left;
        }
    }

    public void SetState(bool isReached, int points, bool isMember)
    {
        foreach (var field in _fields)
            field.Sprite = isReached ? VipPlates.Reached : VipPlates.NotReached;
        (_check.Active, _crown.Active, _padlock.Active) = (isReached && isMember, isReached && !isMember, !isReached);
        if (!isReached)
            SetPoints(points);
        else
            _progressStatusCaption.Text = isMember ? "" : $"({GameLoop.Current.Terms.Text(Captions.Vip.GetOnPurchase)})";
    }

    /// <summary>The card swells for a moment, and its mark springs up.</summary>
    public void Celebrate()
    {
        var sign = _check.Active ? _check : _crown;
        sign.Scale = Vector2.Zero;
        new Timeline()
            .At(0, Node.ScaleTo(1.04f, 0.12).Ease(Ease.OutQuad))
            .At(0.12, Node.ScaleTo(1, 0.3).Ease(Ease.OutBack))
            .At(0.1, sign.ScaleTo(1, 0.4).Ease(Ease.Overshoot(3)))
            .On(Node);
    }

    public void SetPoints(int points) => _progressStatusCaption.Text = $"({points}/{Required})";

    /// <summary>What is new at this level, and that the perks of the lower ones stay.</summary>
    private static IEnumerable<(string Picture, string Term, int Value)> PerkLines(VIPLevelModel level)
    {
        foreach (var perk in level.PerksWithoutDuplicates)
            yield return (perk.stringKey, perk.stringKey, perk.value);
        if (level.VIPLvl > 1)
            yield return ("rewards/Perk", Captions.Vip.PreviousPerks, 0);
    }

    private void Field(Node field, string caption, IReadOnlyList<Reward> rewards)
    {
        _fields.Add(field.Panel(VipPlates.NotReached));
        field.Child("Caption").Place(10, 6, field.Size.X - 20, 40).Term(caption, Letters.Caption.Sized(26));
        var row = field.Child("Rewards").Place(0, 44, field.Size.X, 78);
        row.Add(new Line { Gap = 22, Align = Align.Middle });
        foreach (var reward in rewards)
        {
            var item = row.Child("Reward").Centre(0, 78);
            item.Add(new Line { Gap = 6, FitsContent = true, Align = Align.Middle });
            item.Child("Logo").Centre(66, 66).Add<RewardPicture>().Show(reward);
            item.Child("Amount").Centre(0, 60).Label($"{reward.Value}", Letters.Number.Sized(38)).FitsContent = true;
        }
    }
}
