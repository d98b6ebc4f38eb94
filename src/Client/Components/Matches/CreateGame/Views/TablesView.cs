namespace Components.CreateGame;

/// <summary>
/// A carousel of tables. The one in the middle is chosen: a swipe, an arrow, its key, or a click on another card
/// changes it.
/// </summary>
/// <param name="tablePrefixName">Stands in the names of the cards' nodes.</param>
public sealed class TablesView(string tablePrefixName) : Component
{
    private const float PageWidth = 690;

    /// <summary>Room at both ends, so that the first and the last card can stand in the middle.</summary>
    private const int Padding = (int)(View.PageWidth - PageWidth) / 2;

    /// <summary>How much short of half a page a pull still turns it. One notch of the wheel is enough.</summary>
    private const float Eagerness = 230;

    /// <summary>Only a swipe that is faster runs past the next card, in units a second.</summary>
    private const float FastSwipe = 1500;

    private readonly List<AbstractTableView> _existingTables = [];
    private Node _row = null!;
    private ScrollView _scroll = null!;
    private ScrollLeaperComponent _scrollLeaper = null!;
    private IndexCatcher _indexCatcher = null!;
    private DistanceEffectComponent _distanceEffect = null!;
    private DotIndexingView _dots = null!;
    private PushButton _buttonLeft = null!;
    private PushButton _buttonRight = null!;

    /// <summary>Where a leap that is under way will end.</summary>
    private int? _leapsTo;

    /// <summary>The player wants to play at the table in the middle.</summary>
    public event Action? OnPlayClickEvent;

    /// <summary>He wants to know more of this one.</summary>
    public event Action<int>? OnInfoClickEvent;

    /// <summary>Another table is in the middle.</summary>
    public event Action<int>? OnIndexChangeEvent;

    public AbstractTableView? InMiddle => _existingTables.ElementAtOrDefault(_indexCatcher.CurrentIndex);

    /// <summary>Replaces all cards, and ends when the carousel stands at the wanted one.</summary>
    public async Task AddTables(IReadOnlyList<AbstractTable> tables, TablesProvider.TableType tableType, int focusIndex, CancellationToken token)
    {
        ResetTables();
        foreach (var table in tables)
            AddTable(tableType, table);
        _dots.SetCount(tables.Count);
        // The cards get their places at the end of this frame.
        await GameLoop.Current.Clock.NextFrame(token);
        SetAtIndex(focusIndex);
    }

    public void UpdateTableRewardAt(int index, AbstractTable table) => _existingTables.ElementAtOrDefault(index)?.UpdateRewardValues(table.Rewards);

    public void ResetTables()
    {
        foreach (var table in _existingTables)
            table.Node.Parent!.Destroy();
        _existingTables.Clear();
        _distanceEffect.Clear();
    }

    public void SetInputBlocked(bool blocked)
    {
        _scroll.Horizontal = !blocked;
        _buttonLeft.Interactable = _buttonRight.Interactable = !blocked;
    }

    /// <summary>Without a movement.</summary>
    public void SetAtIndex(int index)
    {
        _scrollLeaper.SetInstantPosition(index);
        _indexCatcher.SetIndex(index);
        _distanceEffect.UpdateModifiers(_scroll.Normalized);
        ShowIndex(index);
        _dots.SetAtPosition(index);
    }

    public void MoveToNextTable() => MoveTo(1 + (_leapsTo ?? _indexCatcher.CurrentIndex));
    public void MoveToPreviousTable() => MoveTo(-1 + (_leapsTo ?? _indexCatcher.CurrentIndex));

    /// <summary>Where the card's info button is, in the window.</summary>
    public Vector2 GetInfoPointAtIndex(int index) => _existingTables[index].InfoWorldPosition;

    protected override void Joined()
    {
        _row = Node.Child("Tables");
        (_row.Anchors, _row.Pivot) = (new Anchors(0, 0, 0, 1), new Vector2(0, 0.5f));
        _row.Add(new Line { FitsContent = true, Align = Align.Left, Padding = new Sides(Padding, Padding, 0, 0) });
        // Nothing is cut off at the window of the view: where there is room beside the page, more cards are seen.
        _scroll = Node.Add(new ScrollView(_row) { Horizontal = true, Vertical = false, TakesArrows = false });
        var page = Node.Child("Page").Centre(PageWidth, 0);

        _buttonLeft = Arrow("Previous", Anchors.Left, 84, Art.Icons.Back, Key.Left);
        _buttonRight = Arrow("Next", Anchors.Right, -84, Art.Lobby.Next, Key.Right);
        _buttonLeft.Clicked += MoveToPreviousTable;
        _buttonRight.Clicked += MoveToNextTable;
        _dots = Node.Child("Dots").Fasten(Anchors.Bottom, 0, -70, 600, 30).Add<DotIndexingView>();

        _distanceEffect = Node.Add(new DistanceEffectComponent(Node) { MaxDistance = PageWidth, AlphaCurve = Ease.Linear });
        _indexCatcher = Node.Add(new IndexCatcher(_scroll, page) { Padding = new Vector2(Padding), ShiftAmplifier = Eagerness });
        _scrollLeaper = Node.Add(new ScrollLeaperComponent(_scroll, page) { VelocityThreshold = FastSwipe });
        _scroll.Moved += _distanceEffect.UpdateModifiers;
        _indexCatcher.OnIndexChange += OnIndexChange;
        _scroll.DragBegan += () => _leapsTo = null;
        _scrollLeaper.OnIndexChange += _ => _leapsTo = null;
    }

    private PushButton Arrow(string name, Anchors side, float right, string picture, Key key)
    {
        var arrow = Node.Child(name).Fasten(side, right, 0, 112, 112).RoundButton(Ramp.Orange, picture).Sounding(Sounds.Slide);
        (arrow.Button.Repeats, arrow.Button.Shortcut) = (true, key);
        return arrow;
    }

    private void AddTable(TablesProvider.TableType tableType, AbstractTable table)
    {
        var index = _existingTables.Count;
        var place = _row.Child($"[Table] {tablePrefixName} : {table.Bet}").Centre(PageWidth, AbstractTableView.Height);
        var view = TablesProvider.GetTable(tableType, place.Child("Card"));
        view.UpdateView(table);
        view.SetRewards(table.Rewards);
        view.PlayButton.Clicked += () =>
        {
            // The bet is asked for a moment later, when another card could have slid into the middle.
            _scroll.StopMoving();
            SetAtIndex(index);
            OnPlayClickEvent?.Invoke();
        };
        view.InfoButton.Clicked += () => OnInfoClickEvent?.Invoke(index);
        view.InfoButton.Node.Active = tableType != TablesProvider.TableType.Risk && table.Id != DuelTable.PracticeModeId;
        view.AsideButton.Clicked += () => MoveTo(index);
        view.Unlock();
        _existingTables.Add(view);
        _distanceEffect.AddAndApplyEffect(view.DistanceEffect);
    }

    private void MoveTo(int index)
    {
        if (index < 0 || index >= _existingTables.Count || !_scroll.Horizontal)
            return;
        _leapsTo = index;
        _scrollLeaper.ScrollTo(index);
    }

    private void OnIndexChange(int index)
    {
        _scrollLeaper.SetCurrentIndex(index);
        ShowIndex(index);
        _dots.MoveToPosition(index);
        OnIndexChangeEvent?.Invoke(index);
    }

    private void ShowIndex(int index)
    {
        _buttonLeft.Node.Active = index > 0;
        _buttonRight.Node.Active = index < _existingTables.Count - 1;
        foreach (var (i, table) in _existingTables.Index())
            table.IsInMiddle = i == index;
    }
}
