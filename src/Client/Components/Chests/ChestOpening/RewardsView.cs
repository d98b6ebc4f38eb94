using Components.Chest;

namespace Components.ChestOpening;

/// <summary>Lays out a place for each prize and flies the cards there, one after the other.</summary>
public sealed class RewardsView : Component
{
    private const double Pause = 0.2;
    private const double Step = 0.4;
    private const float ShownScale = 3;
    private const float DefaultScale = 2;
    private const float Gap = 24;
    private const float Width = 1016;
    private const int Rows = 2;

    private readonly List<Node> _finalPositions = [];
    private readonly List<RewardCardView> _shown = [];
    private CardsPool _pool = null!;
    private Node _grid = null!;
    private Group _gridGroup = null!;
    private Image _halo = null!;
    private Node[] _cardMovingPosition = null!;
    private ISoundPlayer? _soundPlayer;
    private Node _startParent = null!;
    private Node _finalParent = null!;
    private float _scale;
    private IDisposable? _next;
    private Tween? _cardSequence;

    /// <summary>The last card that was dealt is in its place.</summary>
    public event Action? OnPrizesShown;

    public IReadOnlyList<PrizeCardModel> Prizes { get; set; } = [];

    [Inject]
    public void Construct(ISoundPlayer soundPlayer) => _soundPlayer = soundPlayer;

    public void AttachChestComponents(Node startParent, Node finalParent) => (_startParent, _finalParent) = (startParent, finalParent);

    /// <summary>A place for each prize: up to six in rows of three, more of them smaller.</summary>
    public void SetupFinalPositions()
    {
        var columns = Math.Max(3, (Prizes.Count + Rows - 1) / Rows);
        var share = Math.Min(1, Width / (columns * (PrizeCardFace.Width + Gap) - Gap));
        _scale = DefaultScale * share;
        var rows = (Prizes.Count + columns - 1) / columns;
        var cell = new Vector2(PrizeCardFace.Width + Gap, PrizeCardFace.Height + 30) * share;
        foreach (var (i, _) in Prizes.Index())
        {
            var (row, column) = Math.DivRem(i, columns);
            var inRow = Math.Min(columns, Prizes.Count - row * columns);
            var slot = _grid.Child($"Slot{i}").Fasten(Anchors.Top, (column - (inRow - 1) / 2f) * cell.X, -(row + (1 + Rows - rows) / 2f) * cell.Y, PrizeCardFace.Width * share, PrizeCardFace.Height * share);
            slot.Child("Place").Fill().Panel(ChestPlates.Slot);
            _finalPositions.Add(slot);
        }
        _gridGroup.FadeTo(1, 0.3).From(0);
    }

    /// <summary>Deals the card of this number after a short pause.</summary>
    public void Animate(int index) => _next = GameLoop.Current.Clock.After(Pause, () => _cardSequence = PlayAnimation(Prizes[index], _finalPositions[index]));

    /// <summary>The card that flies is in its place at once.</summary>
    public void SkipCurrentSequence() => _cardSequence?.Stop(StopAt.End);

    /// <summary>A light runs over all cards.</summary>
    public void Glint()
    {
        foreach (var (i, card) in _shown.Index())
            GameLoop.Current.Clock.After(i * 0.05, card.Glint);
    }

    public void ResetView()
    {
        _next?.Dispose();
        _cardSequence?.Stop();
        _pool.ReturnObjectsToPool();
        _shown.Clear();
        foreach (var slot in _finalPositions)
            slot.Destroy();
        _finalPositions.Clear();
        _halo.Alpha = 0;
    }

    protected override void Joined()
    {
        Node.Fill();
        _grid = Node.Child("Grid").Fasten(Anchors.Top, 0, -470, Width, 760);
        _gridGroup = _grid.Add<Group>();
        _halo = Node.Child("Halo").Centre(1100, 1100, 0, 0).Panel(Plates.Glow);
        _halo.Alpha = 0;
        _cardMovingPosition =
        [
            Node.Child("InChest").Fasten(Anchors.Bottom, 0, 470, 0, 0),
            Node.Child("AboveRim").Fasten(Anchors.Bottom, 0, 700, 0, 0),
            Node.Child("InMiddle").Fasten(Anchors.Bottom, 0, 960, 0, 0),
        ];
        _pool = new CardsPool(Node.Child("Pool"));
    }

    /// <summary>Up out of the chest, large into the middle, and home.</summary>
    private Tween PlayAnimation(PrizeCardModel prize, Node slot)
    {
        var card = _pool.GetCard();
        var node = card.Node;
        card.SetPrizeInfo(prize);
        node.SetParent(_startParent, keepPlace: false);
        node.World = _cardMovingPosition[0].World;
        node.Scale = Vector2.One;
        _soundPlayer?.Play(Sounds.CardShowed2, overlap: true);

        var flight = new Timeline()
            .Then(node.MoveWorld(_cardMovingPosition[1].World, Step).Ease(Ease.OutCubic))
            .Then(() => node.SetParent(_finalParent, keepPlace: true))
            .Then(node.MoveWorld(_cardMovingPosition[2].World, Step).Ease(Ease.InCubic))
            .With(node.ScaleTo(ShownScale, Step).Ease(Ease.InCubic))
            .Then(() => Present(card))
            .Wait(Step);
        if (card.IsPaidOut)
            flight.Wait(Step).Then(() =>
            {
                card.AnimationOnDuplicate.PlayAnimation();
                _soundPlayer?.Play(Sounds.CardDuplicated, overlap: true);
            }).Wait(2 * Step);
        return flight
            .Then(LetGo)
            .Then(node.MoveWorld(slot.World, Step).Ease(Ease.OutCubic))
            .With(node.ScaleTo(_scale, Step).Ease(Ease.OutCirc))
            .On(Node)
            .Ended(() => Land(card, slot));
    }

    /// <summary>All else steps back a little.</summary>
    private void Present(RewardCardView card)
    {
        _soundPlayer?.Play(Sounds.CardShowed1, overlap: true);
        _halo.Node.World = _cardMovingPosition[2].World;
        _halo.Colour = card.Ramp.Edge.Fade(_halo.Alpha);
        _halo.FadeTo(0.9f, 0.1);
        _gridGroup.FadeTo(0.8f, 0.1);
    }

    private void LetGo()
    {
        _soundPlayer?.Play(Sounds.CardShowed3, overlap: true);
        _halo.FadeTo(0, 0.15);
        _gridGroup.FadeTo(1, 0.15);
    }

    private void Land(RewardCardView card, Node slot)
    {
        // One that was hurried has left out the way there.
        card.AnimationOnDuplicate.CompleteAnimation();
        // Also when the light has only been told to come: it would come after this.
        _halo.FadeTo(0, 0.1);
        _gridGroup.FadeTo(1, 0.1);
        card.Node.SetParent(slot, keepPlace: false);
        card.Node.Anchored = Vector2.Zero;
        card.Node.Scale = new Vector2(_scale);
        slot.ScaleTo(1, 0.15).From(new Vector2(1.08f)).Ease(Ease.OutQuad);
        _shown.Add(card);
        _cardSequence = null;
        OnPrizesShown?.Invoke();
    }
}
