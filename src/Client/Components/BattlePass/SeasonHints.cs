namespace Components.BattlePass;

/// <summary>A bubble over a reward that can't be had yet: what it is, and what opens it.</summary>
public sealed class BattlePassItemDescriptionPopupView : Component
{
    private const float Width = 440;
    private const float Height = 118;
    private const float Margin = 20;
    private const double ReadingTime = 3;
    private const double Opening = 0.2;

    private Node _bubble = null!;
    private Image _plate = null!;
    private Label _text = null!;
    private Node? _owner;
    private IDisposable? _end;

    /// <summary>The same reward once more closes it.</summary>
    public void ShowAt(Node owner, BattlePassReward reward, bool premiumLock)
    {
        var wasShown = _owner;
        Hide();
        if (wasShown == owner)
            return;
        _owner = owner;
        var terms = GameLoop.Current.Terms;
        _text.Text = terms.Text(premiumLock ? Captions.Season.WithGoldenPass : Captions.Season.AtThisLevel, SeasonPlates.Named(terms.Text(reward.Term)));

        var place = owner.BoundsIn(Node, withChildren: false);
        var middle = (place.Min.X + place.Max.X) / 2 - Node.Rect.Min.X;
        var left = Math.Clamp(middle - Width / 2, Margin, Node.Size.X - Width - Margin);
        _plate.Sprite = Plates.Bubble((middle - left) / Width);
        _bubble.Place(left, Node.Rect.Max.Y - place.Max.Y - Height - 18, Width, Height);
        _bubble.Active = true;
        _bubble.ScaleTo(1, Opening).From(new Vector2(0.6f)).Ease(Ease.OutBack);
        _end = GameLoop.Current.Clock.After(ReadingTime, Hide);
    }

    public void Hide()
    {
        _end?.Dispose();
        _owner = null;
        _bubble.Active = false;
    }

    protected override void Joined()
    {
        _bubble = Node.Child("Bubble").Place(0, 0, Width, Height);
        _plate = _bubble.Panel(Plates.Bubble(0.5f));
        _text = _bubble.Child("Text").Fill(20, 8, 20, 10).Label("", Letters.Body.Sized(30), Fit.Wrap);
        _bubble.Active = false;
    }

    protected override void Off() => Hide();
}

/// <summary>The strip at the foot of the track: the next thing ahead that can be had in this season alone, and the way there.</summary>
public sealed class BPExclusiveItemBottomPreviewView : Component
{
    private const float ShownAt = 30;
    private const float Hidden = -180;
    private const double SlideTime = 0.25;

    private Node _strip = null!;
    private Node? _picture;
    private Label _description = null!;
    private Tween? _slide;
    private IReadOnlyList<BattlePassRewardRow> _rows = [];
    private int _shown = -1;

    public PushButton InteractButton { get; private set; } = null!;

    /// <summary>The level it tells of; -1 for none.</summary>
    public int Row => _shown;

    public void SetRows(IReadOnlyList<BattlePassRewardRow> rows)
    {
        _rows = rows;
        _shown = -1;
    }

    /// <param name="focusedLevel">The last one in view.</param>
    public void OnFocusedLevelChanged(int focusedLevel)
    {
        var next = -1;
        for (var row = focusedLevel + 1; row < _rows.Count && next < 0; row++)
            if (_rows[row].Exclusive is { IsClaimed: false, RewardType: not RewardType.QuickPhrase })
                next = row;
        if (next == _shown)
            return;
        _shown = next;
        if (next >= 0)
            Fill(_rows[next]);
        _slide?.Stop();
        var place = (next >= 0 ? ShownAt : Hidden) + _strip.Size.Y / 2;
        if (Node.IsSeen)
            _slide = _strip.MoveToY(place, SlideTime).Ease(Ease.OutCubic);
        else
            _strip.Anchored = new Vector2(_strip.Anchored.X, place);
    }

    protected override void Joined()
    {
        _strip = Node.Child("Strip").PlaceLow(60, Hidden, 960, 128);
        _strip.Panel(SeasonPlates.Ahead);
        _strip.Hit = true;
        _description = _strip.Child("Description").Fill(176, 10, 140, 14).Label("", Letters.HeadingOnDark.Sized(42), Fit.Wrap);
        _description.Align = Align.Left;
        InteractButton = _strip.Child("Next").Fasten(Anchors.Right, -68, 4, 88, 88).RoundButton(Ramp.Purple, Art.Lobby.Next).Sounding();
    }

    private void Fill(BattlePassRewardRow row)
    {
        var reward = row.Exclusive!;
        _picture?.Destroy();
        _picture = _strip.Child("Picture").Fasten(Anchors.Left, 94, 14, 136, 136);
        _picture.Add<SeasonPicture>().Show(reward);
        _description.Term(Captions.Season.NextExclusive, row.Level, GameLoop.Current.Terms.Text(reward.Term));
    }
}

/// <summary>How the season works, on a sheet over its screen.</summary>
public sealed class BPRulesView : Component
{
    private const float HidePosition = -2000;
    private const double SlideTime = 0.3;

    private Group _group = null!;
    private Node _sheet = null!;
    private Tween? _move;

    /// <summary>Over the sheet.</summary>
    public Label Title { get; private set; } = null!;
    public Button Beside { get; private set; } = null!;
    public PushButton Close { get; private set; } = null!;

    public void SetRules(bool show)
    {
        _move?.Stop();
        Node.Active = true;
        _group.TakesInput = show;
        _move = new Timeline()
            .At(0, _group.FadeTo(show ? 1 : 0, SlideTime))
            .At(0, _sheet.MoveToY(show ? 0 : HidePosition, SlideTime).Ease(show ? Ease.OutCubic : Ease.InCubic))
            .On(Node).Ended(() => Node.Active = show);
    }

    protected override void Joined()
    {
        _group = Node.Add(new Group { Alpha = 0 });
        Beside = Node.Child("Beside").Dim();
        _sheet = Node.Child("Sheet").Centre(900, 860, 0, HidePosition);
        _sheet.Panel(Plates.Cream);
        _sheet.Hit = true;
        Title = _sheet.Child("Ribbon").Fasten(Anchors.Top, 0, -10, 700, 112).Ribbon(Ramp.Coral, "", 52);
        foreach (var (index, picture) in new[] { Art.Icons.Die, Art.Season.Points, Art.Season.Chest }.Index())
        {
            var step = _sheet.Child($"Step{index}").Place(66 + index * 272, 130, 224, 224);
            step.Panel(Plates.Tile);
            step.Child("Picture").Fill(34).Picture(picture);
            if (index > 0)
                step.Child("Arrow").Fasten(Anchors.Left, -24, 0, 64, 64).Picture(Art.Lobby.Next);
        }
        _sheet.Child("Text").Place(66, 380, 768, 290).Term(Captions.Season.Rules, Letters.Body.Sized(36), Fit.Wrap);
        Close = _sheet.Child("Understood").Place(100, 690, 700, 124).PushButton(Ramp.Green, Captions.Message.Understood, 56).Sounding(Sounds.ButtonPlasticClick);
        Node.Active = false;
    }
}
