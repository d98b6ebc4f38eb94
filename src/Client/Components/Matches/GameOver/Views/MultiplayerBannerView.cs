namespace Components.GameOver;

/// <summary>The ribbon between the players: first their scores, then who has won.</summary>
public sealed class MultiplayerBannerView : Component
{
    private const float Arch = 24;

    private static readonly AnimationSettings _showPanelSettings = new(0, 0.25f, Ease.OutCubic);
    private static readonly AnimationSettings _showPanelLinesTopSettings = new(0.1f, 0.4f, Ease.OutCubic);
    private static readonly AnimationSettings _showPanelLinesBotSettings = new(0.2f, 0.4f, Ease.OutCubic);
    private static readonly AnimationSettings _scoresGroupShowSettings = new(0, 0.1f, Ease.Linear);
    private static readonly AnimationSettings _scoresGroupHideSettings = new(0, 0.2f, Ease.Linear);
    private static readonly AnimationSettings _outcomeGroupShowSettings = new(0.15f, 0.2f, Ease.Linear);
    private static readonly AnimationSettingsWithValue<float> _outcomeLabelSettings = new(0.15f, 0.4f, -260, Ease.OutBack);

    private readonly List<(Node Line, float Aside, AnimationSettings Settings)> _lines = [];
    private Group _bannerElement = null!;
    private Group _scoresGroup = null!;
    private Group _outcomeGroup = null!;
    private Label _bannerText = null!;
    private Node _scores = null!;
    private Node _left = null!;
    private ScoreBoxView _p1Score = null!;
    private ScoreBoxView _p2Score = null!;

    public void ResetPanel()
    {
        (_bannerElement.Alpha, _outcomeGroup.Alpha, _scoresGroup.Alpha) = (0, 0, 0);
        _bannerText.Node.Anchored = new Vector2(_outcomeLabelSettings.Value, _bannerText.Node.Anchored.Y);
        foreach (var (line, aside, _) in _lines)
            line.Anchored = new Vector2(aside, line.Anchored.Y);
        _p1Score.ResetView();
        _p2Score.ResetView();
    }

    public void SetMyScore(int score) => _p1Score.SetScoreFast(score);
    public void SetOpponentScore(int score) => _p2Score.SetScoreFast(score);
    public void SetDidWin(bool? didWin) => _bannerText.ShowOutcome(didWin);

    /// <summary>Instead of the scores it says that the opponent has gone.</summary>
    public void SetOpponentLeft(bool hasLeft) => (_scores.Active, _left.Active) = (!hasLeft, hasLeft);

    public Tween ShowPanel()
    {
        var sequence = new Timeline().At(_showPanelSettings.Start, _bannerElement.FadeTo(1, _showPanelSettings.Duration).Ease(_showPanelSettings.Curve));
        foreach (var (line, _, settings) in _lines)
            sequence.At(settings.Start, line.MoveToX(0, settings.Duration).Ease(settings.Curve));
        return sequence.On(Node);
    }

    public Tween ShowPoints() => new Timeline()
        .At(0, _scoresGroup.FadeTo(1, _scoresGroupShowSettings.Duration).Ease(_scoresGroupShowSettings.Curve))
        .At(_scoresGroupShowSettings.Duration, _p1Score.GetScoreTween())
        .At(_scoresGroupShowSettings.Duration, _p2Score.GetScoreTween())
        .On(Node);

    public Tween HidePointsAndShowOutcome() => new Timeline()
        .At(_scoresGroupHideSettings.Start, _scoresGroup.FadeTo(0, _scoresGroupHideSettings.Duration).Ease(_scoresGroupHideSettings.Curve))
        .At(_outcomeGroupShowSettings.Start, _outcomeGroup.FadeTo(1, _outcomeGroupShowSettings.Duration).Ease(_outcomeGroupShowSettings.Curve))
        .At(_outcomeLabelSettings.Start, _bannerText.Node.MoveToX(0, _outcomeLabelSettings.Duration).Ease(_outcomeLabelSettings.Curve))
        .On(Node);

    protected override void Joined()
    {
        var (width, height) = (Node.Size.X, Node.Size.Y);
        _bannerElement = Node.Add<Group>();
        Node.Panel(Plates.Ribbon(Ramp.Coral));

        var lines = Node.Child("Lines").Fill(10, -Arch / 2, 10, 0);
        lines.Add<Clip>();
        Line(lines, "LineLeft1", Anchors.TopLeft, 22, _showPanelLinesTopSettings);
        Line(lines, "LineRight1", Anchors.TopRight, 22, _showPanelLinesTopSettings);
        Line(lines, "LineLeft2", Anchors.TopLeft, height - 18, _showPanelLinesBotSettings);
        Line(lines, "LineRight2", Anchors.TopRight, height - 18, _showPanelLinesBotSettings);

        var scores = Node.Child("Scores").Fill(0, 0, 0, Arch / 3);
        _scoresGroup = scores.Add<Group>();
        _left = scores.Child("OpponentLeft").Centre(width - 90, height);
        _left.Term(Captions.Over.OpponentLeft, Ramp.Coral.Text(64));
        _scores = scores.Child("Numbers").Fill();
        _p1Score = _scores.Child("Own").Centre(width * 0.42f, height, -width * 0.25f).Add<ScoreBoxView>();
        _p2Score = _scores.Child("Opponents").Centre(width * 0.42f, height, width * 0.25f).Add<ScoreBoxView>();
        _scores.Child("Colon").Centre(60, height).Label(":", Ramp.Coral.Text(ResultPlates.ScoreSize));

        var outcome = Node.Child("Outcome").Fill(0, 0, 0, Arch / 3);
        _outcomeGroup = outcome.Add<Group>();
        _bannerText = outcome.Child("Text").Centre(width - 70, height).Label("", Ramp.Coral.Text(ResultPlates.OutcomeSize));
    }

    /// <summary>Half of the gold cord along an edge. It comes in from its side.</summary>
    private void Line(Node lines, string name, Anchors side, float down, AnimationSettings settings)
    {
        var isLeft = side == Anchors.TopLeft;
        var width = (Node.Size.X - 20) / 2;
        var line = lines.Child(name);
        line.Pivot = new Vector2(isLeft ? 0 : 1, 1);
        line.Fasten(side, 0, -down, width, Arch / 2);
        line.Panel(isLeft ? ResultPlates.CordLeft : ResultPlates.CordRight);
        _lines.Add((line, isLeft ? -width : width, settings));
    }
}

/// <summary>One player's score in the ribbon.</summary>
public sealed class ScoreBoxView : Component
{
    private static readonly AnimationSettings _scoreAlphaSettings = new(0, 0.15f, Ease.Linear);
    private static readonly AnimationSettings _scoreScaleSettings = new(0, 0.35f, Ease.OutBack);

    private Label _scoreText = null!;

    public void ResetView()
    {
        _scoreText.Alpha = 0;
        Node.Scale = Vector2.Zero;
    }

    public void SetScoreFast(int value) => _scoreText.Number(value);

    public Tween GetScoreTween() => new Timeline()
        .At(_scoreAlphaSettings.Start, _scoreText.FadeTo(1, _scoreAlphaSettings.Duration).Ease(_scoreAlphaSettings.Curve))
        .At(_scoreScaleSettings.Start, Node.ScaleTo(1, _scoreScaleSettings.Duration).Ease(_scoreScaleSettings.Curve))
        .On(Node);

    protected override void Joined() => _scoreText = Node.Label("", Ramp.Coral.Text(ResultPlates.ScoreSize));
}
