namespace Components.BattlePass;

/// <summary>
/// All levels of the season, one below the other, with the way through them. Its node is the content that scrolls. A level is
/// built when it first comes near the window, and rests whenever it is far from it. It is no <c>List</c>: each level brings
/// other rewards, too many to be built again while it scrolls, and the way lies between its ground and its front.
/// </summary>
public sealed class BPRewardsContentView(ScrollView scroll) : Component
{
    private const float ScrollElementHeight = 202;
    private const float HeightOffset = 8;
    private const float Middle = HeightOffset + BPScrollRewardLineView.Height / 2 + 1;

    /// <summary>Room below the last level, for what lies over the foot of the screen.</summary>
    private const float Bottom = 230;
    private const float WayWidth = 28;

    /// <summary>Levels that are seen above the one that the view is led to.</summary>
    private const float Before = 2;
    private const double SecondsForElement = 0.15;

    private BPScrollRewardLineView?[] _lines = [];
    private IReadOnlyList<BattlePassRewardRow> _rows = [];
    private Func<BattlePassReward, (bool CanClaim, bool NeedsPass)> _stateOf = _ => default;
    private Node _grounds = null!;
    private Node _fronts = null!;
    private Node _way = null!;
    private Node _gone = null!;
    private Node _barrier = null!;
    private Node _padlock = null!;
    private Node _advertisement = null!;
    private Tween? _unlock;
    private Tween? _scroll;
    private int _current = -1;
    private int _focus = -1;

    public PushButton AdvertisementButton { get; private set; } = null!;

    public event Action<BPRewardItemView>? Clicked;

    /// <summary>Another level is now the last one in view.</summary>
    public event Action<int>? FocusChanged;

    /// <summary>A level has opened before the player's eyes.</summary>
    public event Action? Reached;

    /// <param name="stateOf">Whether a reward waits to be collected, and whether it needs a pass.</param>
    public void SetRows(IReadOnlyList<BattlePassRewardRow> rows, Func<BattlePassReward, (bool CanClaim, bool NeedsPass)> stateOf)
    {
        EndMoves();
        foreach (var line in _lines)
        {
            line?.Ground.Destroy();
            line?.Front.Destroy();
        }
        (_rows, _stateOf, _lines, _focus) = (rows, stateOf, new BPScrollRewardLineView?[rows.Count], -1);
        Node.SizeDelta = new Vector2(0, HeightOffset + rows.Count * ScrollElementHeight + Bottom);
        scroll.Content.Anchored = Vector2.Zero;
        _way.Place((View.PageWidth - WayWidth) / 2, 0, WayWidth, rows.Count == 0 ? 0 : MiddleOf(rows.Count - 1));
        ShowVisible();
    }

    /// <summary>The last level that is reached; -1 before the first.</summary>
    public void SetCurrentLevel(int index)
    {
        _unlock?.Stop(StopAt.End);
        _current = index;
        Gone = index < 0 ? 0 : MiddleOf(index);
        SetBarrier(index + 1);
        Refresh();
    }

    /// <summary>Something has happened to the rewards.</summary>
    public void Refresh()
    {
        for (var index = 0; index < _lines.Length; index++)
            if (_lines[index] is { } line)
                Refresh(line, index);
    }

    public void SetScrollAt(int index)
    {
        _scroll?.Stop();
        scroll.StopMoving();
        scroll.Content.Anchored = new Vector2(scroll.Content.Anchored.X, PositionOf(index));
        ShowVisible();
    }

    public Tween ScrollTo(int index)
    {
        _scroll?.Stop();
        scroll.StopMoving();
        var to = PositionOf(index);
        var elements = Math.Abs(to - scroll.Content.Anchored.Y) / ScrollElementHeight;
        return _scroll = scroll.Content.MoveToY(to, elements * SecondsForElement).Ease(Ease.InOutSine);
    }

    /// <summary>Opens the level behind the last one: its padlock goes, the way grows, it lights up, and the next one is barred.</summary>
    public Tween UnlockAt(int index)
    {
        SetCurrentLevel(index - 1);
        if (_rows.Count <= index)
            return new Timeline();
        SetAdvertisementActiveAtIndex(-1);
        _unlock = new Timeline()
            .At(0, _padlock.ScaleTo(0, 0.4).Ease(Ease.InBack))
            .At(0.4, _barrier.ScaleTo(new Vector2(0, 0.2f), 0.2).Ease(Ease.InCubic))
            .At(0.6, Tweening.Of(Node, () => Gone, gone => Gone = gone, MiddleOf(index), 0.5).Ease(Ease.OutCubic))
            .Call(1.1, () => Reach(index))
            .At(1.1, _barrier.ScaleTo(1, 0.2).Ease(Ease.OutCubic))
            .At(1.3, _padlock.ScaleTo(1, 0.4).Ease(Ease.OutBack))
            .On(Node);
        return _unlock;
    }

    /// <summary>The one way to get on without a match stands on the level that comes next; -1 for nowhere.</summary>
    public void SetAdvertisementActiveAtIndex(int index)
    {
        var (isShown, wasShown) = (index >= 0 && index < _rows.Count, _advertisement.Active);
        _advertisement.Active = isShown;
        if (!isShown)
            return;
        if (!wasShown)
            _advertisement.ScaleTo(1, 0.2).From(Vector2.Zero).Ease(Ease.OutQuad);
        _advertisement.Place(View.PageWidth / 2 - 92, HeightOffset + (index + 1) * ScrollElementHeight - 36, 184, 60);
        AdvertisementButton.Label.Text = $"+{_rows[index].AdDobrixPoints}";
    }

    protected override void Joined()
    {
        _grounds = Node.Child("Grounds").Fill();
        _way = Node.Child("Way");
        _way.Panel(SeasonPlates.Way);
        _gone = Node.Child("Gone");
        _gone.Panel(SeasonPlates.Gone);
        _fronts = Node.Child("Levels").Fill();
        _barrier = Node.Child("Barrier");
        _barrier.Panel(SeasonPlates.Barrier);
        _padlock = Node.Child("Padlock");
        _padlock.Panel(SeasonPlates.Padlock);
        _padlock.Child("Sign").Fill(12).Picture(Art.Icons.Padlock);
        _advertisement = Node.Child("Advertisement").Place(448, 0, 184, 60);
        AdvertisementButton = _advertisement.Add(new PushButton(Ramp.Blue, 34) { IsCompact = true }).With(Art.Icons.Advert).Sounding();
        _advertisement.Add(new Lobby.LobbyItemAnimation(3)).AnimationActive = true;
        _advertisement.Active = false;
        scroll.Moved += _ => ShowVisible();
    }

    protected override void Resized() => _focus = -1;

    protected override void Off() => EndMoves();

    /// <summary>How far the way is golden, from the top.</summary>
    private float Gone
    {
        get;
        set
        {
            field = value;
            _gone.Active = value > 0;
            _gone.Place((View.PageWidth - WayWidth) / 2 + 4, 0, WayWidth - 8, value);
        }
    }

    private static float MiddleOf(int index) => Middle + index * ScrollElementHeight;

    private float PositionOf(int index) => Math.Clamp((index - Before) * ScrollElementHeight, 0, Math.Max(0, Node.Size.Y - scroll.Viewport.Size.Y));

    private void EndMoves()
    {
        _scroll?.Stop();
        _unlock?.Stop(StopAt.EndWithSteps);
        _unlock = null;
    }

    private void Reach(int index)
    {
        _current = index;
        Refresh();
        _lines[index]?.Light();
        Reached?.Invoke();
        SetBarrier(index + 1);
        (_barrier.Scale, _padlock.Scale) = (new Vector2(0, 0.2f), Vector2.Zero);
    }

    /// <summary>Before a level; behind the last one there is none.</summary>
    private void SetBarrier(int index)
    {
        _barrier.Active = _padlock.Active = index < _rows.Count;
        var y = HeightOffset + index * ScrollElementHeight - 4;
        _barrier.Place(20, y - 11, 1040, 22);
        _padlock.Place(View.PageWidth / 2 - 44, y - 44, 88, 88);
        (_barrier.Scale, _padlock.Scale) = (Vector2.One, Vector2.One);
    }

    private void ShowVisible()
    {
        if (_rows.Count == 0)
            return;
        var top = scroll.Content.Anchored.Y - HeightOffset;
        var first = Math.Clamp((int)(top / ScrollElementHeight), 0, _rows.Count - 1);
        var last = Math.Clamp((int)((top + scroll.Viewport.Size.Y) / ScrollElementHeight), 0, _rows.Count - 1);
        for (var index = 0; index < _lines.Length; index++)
            if (index >= first && index <= last)
                (_lines[index] ??= Make(index)).Active = true;
            else
                _lines[index]?.Active = false;
        var focus = Math.Clamp((int)((top + scroll.Viewport.Size.Y - Bottom) / ScrollElementHeight), 0, _rows.Count - 1);
        if (focus == _focus)
            return;
        _focus = focus;
        FocusChanged?.Invoke(focus);
    }

    private BPScrollRewardLineView Make(int index)
    {
        var y = HeightOffset + index * ScrollElementHeight;
        var line = new BPScrollRewardLineView(
            _grounds.Child($"Ground{index}").Place(24, y, BPScrollRewardLineView.Width, BPScrollRewardLineView.Height),
            _fronts.Child($"Level{_rows[index].Level}").Place(24, y, BPScrollRewardLineView.Width, BPScrollRewardLineView.Height),
            _rows[index],
            item => Clicked?.Invoke(item));
        Refresh(line, index);
        return line;
    }

    private void Refresh(BPScrollRewardLineView line, int index)
    {
        line.IsLocked = index > _current;
        foreach (var item in line.Items)
        {
            var (canClaim, needsPass) = _stateOf(item.Reward);
            item.Show(canClaim && index <= _current, needsPass);
        }
    }
}
