namespace Components.FindOpponent;

/// <summary>The pot. When the match begins, the chips of either player fall on his side of it.</summary>
public sealed class BottomCoins : Component
{
    private const int ChipsCount = 5;
    private const double Interval = 0.16;
    private const double FallTime = 0.3;
    private const double GlowTime = 2;
    private const double FadeTime = 0.3;
    private const float ChipSize = 96;

    /// <summary>Middles of the chips on the right, the lowest first, measured from the pot's.</summary>
    private static readonly Vector2[] _pile = [new(250, -10), new(296, -10), new(272, 24), new(316, 20), new(293, 54)];

    private static readonly Ease _swell = new(t => MathF.Sin(t * MathF.PI));

    private readonly List<Image> _leftChipsPile = [];
    private readonly List<Image> _rightChipsPile = [];
    private ISoundPlayer _soundPlayer = null!;
    private Group _canvasGroup = null!;
    private Image _glow = null!;
    private Node _coinsCenter = null!;
    private Node _pot = null!;
    private Node _nothing = null!;
    private Label _amount = null!;
    private Tween? _shine;

    [Inject]
    public void Construct(ISoundPlayer soundPlayer) => _soundPlayer = soundPlayer;

    /// <summary>At a table without a stake a word says so in the pot's place.</summary>
    public int Prize
    {
        set
        {
            _pot.Active = value > 0;
            _nothing.Active = value == 0;
            _amount.Number(value);
        }
    }

    public void ResetView()
    {
        _shine?.Stop();
        _glow.Alpha = 0;
        foreach (var chip in _leftChipsPile.Concat(_rightChipsPile))
            chip.Alpha = 0;
        Node.Scale = Vector2.One;
        _canvasGroup.Alpha = 1;
    }

    public async Task ProcessChipAnimation(CancellationToken token)
    {
        if (!_pot.Active)
            return;
        Shine();
        // The last chip of one side is still in the air when the next thing begins.
        Fall(_leftChipsPile, -1);
        await GameLoop.Current.Clock.Seconds(ChipsCount * Interval, token);
        Fall(_rightChipsPile, 1);
        await GameLoop.Current.Clock.Seconds(ChipsCount * Interval, token);
    }

    public Task FinalFading(CancellationToken token) => new Timeline()
        .Then(Node.ScaleTo(1.2f, FadeTime))
        .Then(Node.ScaleTo(0.1f, FadeTime).Ease(Ease.Linear))
        .With(_canvasGroup.FadeTo(0, FadeTime).Ease(Ease.Linear))
        .On(Node).Done(token);

    protected override void Joined()
    {
        _canvasGroup = Node.Add<Group>();
        _glow = Node.Child("Glow").Centre(760, 760).Panel(Plates.Rays);
        _coinsCenter = Node.Child("Pot").Fill();
        _coinsCenter.Panel(Plates.Dark);
        _nothing = _coinsCenter.Child("Nothing").Fill(24, 8, 24, 12);
        _nothing.Term(Captions.Creation.Practice, Letters.BodyOnDark.Sized(38), Fit.Wrap);
        _pot = _coinsCenter.Child("Stakes").Fill();
        _pot.Child("Caption").Fasten(Anchors.Top, 0, -36, 420, 44).Term(Captions.Search.Pot, Letters.CaptionOnDark.Sized(32));
        var amount = _pot.Child("Amount").Fasten(Anchors.Bottom, 0, 46, 420, 70);
        amount.Add(new Line { Gap = 8, Align = Align.Middle });
        amount.Child("Chips").Centre(62, 62).Picture(Art.Icons.Chips);
        _amount = amount.Child("Number").Centre(0, 70).Label("", VersusPlates.Pot, Fit.None);
        _amount.FitsContent = true;
        foreach (var place in _pile)
        {
            _leftChipsPile.Add(Chip(place with { X = -place.X }));
            _rightChipsPile.Add(Chip(place));
        }
        ResetView();
    }

    private Image Chip(Vector2 place) => Node.Child("Chip").Centre(ChipSize, ChipSize, place.X, place.Y).Picture(Art.Icons.Chips);

    /// <summary>One after the other, from beyond the side.</summary>
    private void Fall(List<Image> pile, int side)
    {
        _soundPlayer.Play(Sounds.ChipsDrop);
        var fall = new Timeline();
        for (var i = 0; i < ChipsCount; i++)
        {
            var chip = pile[i];
            var rest = _pile[i] with { X = side * _pile[i].X };
            fall.At(i * Interval, chip.Node.MoveToX(rest.X, FallTime).FromLater(rest.X + side * 170).Ease(Ease.Linear))
                .At(i * Interval, chip.Node.MoveToY(rest.Y, FallTime).FromLater(rest.Y + 520).Ease(Ease.InQuad))
                .At(i * Interval, chip.FadeTo(1, FallTime / 4));
        }
        fall.Then(_coinsCenter.ScaleTo(1.08f, 0.2).Ease(_swell)).On(Node);
    }

    private void Shine()
    {
        _glow.Node.Angle = 0;
        _shine = new Timeline()
            .With(_glow.Node.ScaleTo(1, GlowTime / 2).From(Vector2.Zero))
            .With(_glow.FadeTo(1, GlowTime / 2))
            .With(_glow.Node.TurnTo(180, GlowTime * 2, Turn.Full).Ease(Ease.Linear))
            .At(GlowTime, _glow.FadeTo(0, GlowTime / 2))
            .On(Node);
    }
}
