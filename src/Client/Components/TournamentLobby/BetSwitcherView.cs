namespace Components.TournamentLobby;

/// <summary>The tournaments side by side. The one in the middle is chosen by a drag, a swipe or an arrow.</summary>
public sealed class BetSwitcherView : Component, ILateUpdate
{
    private const float PageWidth = TournamentBetView.Width + 40;

    /// <summary>Room at both ends, so that the first and the last card can stand in the middle.</summary>
    private const int Padding = (int)(View.PageWidth - PageWidth) / 2;

    /// <summary>How much short of half a page a pull still turns it. One notch of the wheel is enough.</summary>
    private const float Eagerness = 360;

    /// <summary>The next card on either side is seen where there is room. Those beyond fade, or the edge of a wide window would cut them.</summary>
    private static readonly Ease _fadeAside = new(share => Math.Clamp(2 - 2 * share, 0, 1));

    private readonly List<TournamentBetView> _betViews = [];
    private Node _content = null!;
    private ScrollView _scroll = null!;
    private ScrollLeaperComponent _leaper = null!;
    private IndexCatcher _catcher = null!;
    private DistanceEffectComponent _distanceEffect = null!;
    private DotIndexingView _dots = null!;

    /// <summary>The player moves the cards himself, or has let them go.</summary>
    private bool _isDragged;

    public PushButton ArrowLeft { get; private set; } = null!;
    public PushButton ArrowRight { get; private set; } = null!;

    /// <summary>Card i shows tournament i.</summary>
    public IReadOnlyList<TournamentBetView> BetViews => _betViews;

    /// <summary>The player has brought another card to the middle, or wants it there.</summary>
    public event Action<int>? Chosen;

    public event Action? LeaderboardAsked;

    public void SetCount(int count)
    {
        while (_betViews.Count > count)
        {
            _betViews[^1].Unbind();
            _betViews[^1].Node.Parent!.Destroy();
            _betViews.RemoveAt(_betViews.Count - 1);
        }
        while (_betViews.Count < count)
        {
            var card = _content.Child($"Tournament{_betViews.Count + 1}").Centre(PageWidth, TournamentBetView.Height).Child("Card")
                .Centre(TournamentBetView.Width, TournamentBetView.Height).Add<TournamentBetView>();
            var index = _betViews.Count;
            card.LeaderboardButton.Clicked += () => LeaderboardAsked?.Invoke();
            card.AsideButton.Clicked += () => Chosen?.Invoke(index);
            _betViews.Add(card);
        }
        _distanceEffect.Clear();
        foreach (var card in _betViews)
            _distanceEffect.AddAndApplyEffect(card.DistanceEffect);
        _dots.SetCount(count);
    }

    public void MoveTo(int index)
    {
        if (index < 0 || index >= _betViews.Count)
            return;
        _leaper.SetCurrentIndex(index);
        // In his hand they follow it, and come to rest afterwards.
        if (!_scroll.IsHeld)
        {
            _isDragged = false;
            _leaper.ScrollTo(index);
        }
        _dots.MoveToPosition(index);
        (ArrowLeft.Node.Active, ArrowRight.Node.Active) = (index > 0, index < _betViews.Count - 1);
        foreach (var (at, card) in _betViews.Index())
            card.StepsAside = Math.Abs(at - index);
    }

    // New cards get their places without a movement of the row.
    void ILateUpdate.LateUpdate() => _distanceEffect.UpdateModifiers(default);

    protected override void Joined()
    {
        _content = Node.Child("Tournaments");
        (_content.Anchors, _content.Pivot) = (new Anchors(0, 0, 0, 1), new Vector2(0, 0.5f));
        _content.Add(new Line { FitsContent = true, Align = Align.Left, Padding = new Sides(Padding, Padding, 0, 0) });
        _scroll = Node.Add(new ScrollView(_content) { Horizontal = true, Vertical = false, TakesArrows = false });
        // A swipe turns one card and no more, so it needn't glide.
        _scroll.DragEnded += _scroll.StopMoving;
        var page = Node.Child("Page").Centre(PageWidth, 0);
        ArrowLeft = Arrow("Previous", Anchors.Left, 56, Art.Icons.Back, Key.Left);
        ArrowRight = Arrow("Next", Anchors.Right, -56, Art.Lobby.Next, Key.Right);
        _dots = Node.Child("Dots").Fasten(Anchors.Bottom, 0, -34, 600, 30).Add<DotIndexingView>();
        _distanceEffect = Node.Add(new DistanceEffectComponent(Node) { MaxDistance = 2 * PageWidth, AlphaCurve = _fadeAside });
        _catcher = Node.Add(new IndexCatcher(_scroll, page) { Padding = new Vector2(Padding), ShiftAmplifier = Eagerness });
        _leaper = Node.Add(new ScrollLeaperComponent(_scroll, page) { Easing = Ease.OutQuad });
        _scroll.DragBegan += () => _isDragged = true;
        _leaper.OnIndexChange += _ => _isDragged = false;
        _catcher.OnIndexChange += index =>
        {
            if (_isDragged)
                Chosen?.Invoke(index);
        };
    }

    private PushButton Arrow(string name, Anchors side, float right, string picture, Key key)
    {
        var arrow = Node.Child(name).Fasten(side, right, 0, 100, 100).RoundButton(Ramp.Orange, picture).Sounding(Sounds.Slide);
        (arrow.Button.Shortcut, arrow.Node.Active) = (key, false);
        return arrow;
    }
}
