namespace GameUI;

/// <summary>Marks the dice of a row that score together, and says what they bring; a "?" marks those that don't.</summary>
public sealed class CombinationScoreIndicator : Component
{
    private const float PillHeight = 37;

    /// <summary>How far the frame lies outside the dice.</summary>
    private const float Around = 5;

    /// <summary>From this many dice on, sparks fly.</summary>
    private const int Feast = 3;

    private static readonly SparkStyle _sparkle = new(Plates.Spark)
    {
        Burst = 14, Seconds = 0.1f, Life = (0.35f, 0.7f), Speed = (60, 240), Size = (16, 34), Shrinks = 0.2f, Weight = 260, Spread = 0.9f,
        Colours = [Ramp.Gold.Edge, Ramp.Gold.Top, Colour.White],
    };

    private readonly Node _rectTransform;
    private readonly Image _arrow;
    private readonly Image _outline;
    private readonly Image _unknownCombination;
    private readonly Label _scoreText;
    private readonly Sparks _sparks;
    private readonly float _referenceWidth;
    private float _startOffset;
    private float _spacing;
    private float _dieAreaWidth;
    private (int First, int Count, int Score) _shown;
    private long _hiddenIn = -1;
    private Tween? _pop;

    /// <param name="row">As wide as its dice places together.</param>
    /// <param name="dieAreaWidth">Of one place.</param>
    public CombinationScoreIndicator(Node row, float dieAreaWidth, float spacing)
    {
        (_dieAreaWidth, _spacing, _referenceWidth) = (dieAreaWidth, spacing, row.Size.X);
        _rectTransform = row.Child("Combination");
        _rectTransform.Anchors = new Anchors(0, 0, 0, 1);
        _rectTransform.Pivot = new Vector2(0, 0.5f);
        _outline = _rectTransform.Child("Outline").Fill(-Around).Panel(TablePlates.Combination);
        _sparks = _rectTransform.Child("Sparks").Fill().Add(new Sparks(_sparkle));
        // The pill sits on the lower edge and points at its dice.
        var pill = _rectTransform.Child("Score").Fasten(Anchors.Bottom, 0, -5, 90, PillHeight);
        _arrow = pill.Panel(TablePlates.ScorePill);
        _unknownCombination = pill.Panel(TablePlates.NoScorePill);
        _scoreText = pill.Child("Number").Fill(4, 0, 4, 2).Label("", TablePlates.ScoreText, Fit.None);
        pill.Child("Unknown").Fill(4, 0, 4, 2).Label("?", TablePlates.ScoreText.In(Ink.Line), Fit.None);
        row.Add(this);
        Hide();
    }

    private Node Pill => _arrow.Node;

    public void Show(int firstIndex, int count, int score)
    {
        var width = count == 1 ? _dieAreaWidth : (_dieAreaWidth + _spacing) * count - _spacing;
        _rectTransform.Anchored = new Vector2(_startOffset + (_dieAreaWidth + _spacing) * firstIndex, 0);
        _rectTransform.SizeDelta = new Vector2(width, 0);
        var scores = score > 0;
        _scoreText.Text = $"{score}";
        _scoreText.Shown = _arrow.Shown = scores;
        _unknownCombination.Shown = Pill.Find("Unknown")!.Active = !scores;
        _outline.Shown = count != 1;
        Pill.Active = true;
        Pill.SizeDelta = new Vector2(scores ? 30 + 16.4f * _scoreText.Text.Length : 46, PillHeight);
        // Every pick builds the row's marks anew; only what has changed moves.
        if (_shown != (firstIndex, count, score) || _hiddenIn != GameLoop.Current.Clock.Frame)
            Pop(isFeast: scores && count >= Feast);
        _shown = (firstIndex, count, score);
    }

    public void Hide()
    {
        if (Pill.Active)
            _hiddenIn = GameLoop.Current.Clock.Frame;
        _outline.Shown = Pill.Active = false;
    }

    /// <summary>Comes when the die has landed.</summary>
    private void Pop(bool isFeast)
    {
        _pop?.Stop(StopAt.End);
        var pop = new Timeline();
        if (isFeast)
            pop.Call(PickAnimator.Duration * 0.9, _sparks.Play);
        _pop = pop
            .At(PickAnimator.Duration * 0.8, Pill.ScaleTo(1, 0.24).From(Vector2.Zero).Ease(Ease.OutBack))
            .With(_outline.FadeTo(1, 0.2).From(0))
            .On(Node);
    }

    /// <summary>The real width of a row is known only now.</summary>
    protected override void Start()
    {
        var share = Node.Size.X / _referenceWidth;
        (_dieAreaWidth, _startOffset, _spacing) = (_dieAreaWidth * share, _startOffset * share, _spacing * share);
    }
}
