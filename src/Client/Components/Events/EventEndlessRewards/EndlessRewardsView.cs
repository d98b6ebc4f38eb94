using Protocol.Settings;

namespace Components.Events.EndlessRewards;

/// <summary>Six gifts on a winding pier. The first one can be had; then all move on, and another comes.</summary>
public sealed class EndlessRewardsView : Component
{
    /// <summary>How many gifts are seen.</summary>
    public const int Length = 6;

    private const double Collecting = 1.2;
    private const double MoveTime = 0.45;
    private const double MovementDelay = 0.05;

    private static readonly Vector2[] _positions = [new(60, 236), new(560, 236), new(560, 776), new(60, 776), new(60, 1316), new(560, 1316)];

    /// <summary>From each gift to the next.</summary>
    private static readonly (float X, float Y, float Turn)[] _arrows = [(540, 456, 90), (790, 726, 0), (540, 996, -90), (290, 1266, 0), (540, 1536, 90)];

    private readonly List<CardView> _cards = [];
    private readonly List<Node> _signs = [];
    private Node _row = null!;
    private Tween? _choreography;

    public required EventHead Head { get; init; }
    public required Node Loader { get; init; }

    public event Action? CardClicked;

    /// <summary>Puts all gifts in their places, the first one open.</summary>
    public void Show(IReadOnlyList<(EndlessReward Gift, string? Price)> gifts)
    {
        _choreography?.Stop(StopAt.End);
        while (_cards.Count < gifts.Count)
            _cards.Add(Make(_cards.Count));
        foreach (var (index, (gift, price)) in gifts.Index())
        {
            _cards[index].Setup(gift, price);
            _cards[index].SetState(index == 0 ? CardState.Unlocked : CardState.Locked);
        }
        Beckon();
    }

    /// <summary>The first gift is taken, the others move on, and one more comes from beyond the pier's end.</summary>
    public async Task ShowNext(EndlessReward gift, string? price, ISoundPlayer sounds, CancellationToken token)
    {
        _choreography?.Stop(StopAt.End);
        var claimed = _cards[0];
        _cards.RemoveAt(0);
        var added = Make(Length);
        added.Setup(gift, price);
        _cards.Add(added);
        claimed.Collect();
        sounds.Play(Sounds.RewardCollect);

        var moves = new Timeline();
        moves.At(Collecting, claimed.Node.MoveTo(claimed.Node.Anchored + new Vector2(-700, 60), MoveTime).Ease(Ease.InBack));
        foreach (var (index, card) in _cards.Index())
            moves.At(Collecting + MovementDelay * index, card.Node.MoveTo(Place(index), MoveTime).Ease(Ease.OutBack));
        _choreography = moves.On(Node).Ended(() =>
        {
            claimed.Node.Destroy();
            _cards[0].Unlock();
            Beckon();
        });
        await _choreography.Done(token);
    }

    public void SetWaiting(bool waiting)
    {
        if (_cards.Count > 0)
            _cards[0].Button.Busy = waiting;
    }

    protected override void Joined()
    {
        _row = Node.Child("Cards").Place(0, 0, View.PageWidth, View.PageHeight);
        var signs = Node.Child("Arrows").Place(0, 0, View.PageWidth, View.PageHeight);
        foreach (var (x, y, turn) in _arrows)
        {
            var sign = signs.Child("Arrow").Place(x - 42, y - 42, 84, 84);
            sign.Angle = turn;
            sign.Picture(Art.EndlessRewards.Arrow);
            _signs.Add(sign);
        }
    }

    /// <summary>Where a card stands, measured from the upper left corner; those beyond the last place wait below the window.</summary>
    private static Vector2 Place(int index)
    {
        var corner = index < _positions.Length ? _positions[index] : new Vector2(560, 2300);
        return new Vector2(corner.X + CardView.Width / 2, -corner.Y - CardView.Height / 2);
    }

    private CardView Make(int index)
    {
        var place = Place(index);
        var card = _row.Child("Card").Fasten(Anchors.TopLeft, place.X, place.Y, CardView.Width, CardView.Height).Add<CardView>();
        // Only the first one can be pressed.
        card.Button.Clicked += () => CardClicked?.Invoke();
        return card;
    }

    /// <summary>The arrows light up one after the other, from the first gift on.</summary>
    private void Beckon()
    {
        foreach (var (index, sign) in _signs.Index())
            new Timeline().At(0.12 * index, sign.ScaleTo(1.3f, 0.15).Ease(Ease.OutQuad)).Then(sign.ScaleTo(1, 0.25).Ease(Ease.InOutSine)).On(sign);
    }
}

/// <summary>The sea and the pier, as the catalogue has them for this run.</summary>
public sealed class EndlessRewardsSkin : BlueprintView
{
    private static readonly float[] _bridges = [658, 1198, 1738];

    protected override void Build(Blueprint blueprint)
    {
        Node.Fill();
        Node.Child("Water").Fill().Add(new Image { Covers = true }).Sprite = blueprint.Picture("water");
        foreach (var height in _bridges)
            for (var half = 0; half < 2; half++)
                Node.Child("Planks").Place(70 + half * 470, height, 470, 88).Add(new Image { KeepAspect = true }).Sprite = blueprint.Picture("planks");
    }
}
