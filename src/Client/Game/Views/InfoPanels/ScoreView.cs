namespace GameUI;

/// <summary>One player's column: his total, and below it what each round has brought.</summary>
public sealed class ScoreView
{
    /// <summary>Ten rounds, as many as a match has without a tie, need no scrolling.</summary>
    private const float RowHeight = 52;
    private const float RowGap = 6;

    private readonly Image _column;
    private readonly AnimatedScoreLabel _gameScoreLabel;

    /// <param name="node">172 x 706.</param>
    public ScoreView(Node node, bool isLocal)
    {
        Node = node;
        _column = node.Panel(MatchPlates.Column);
        var total = node.Child("Total").Place(8, 8, 156, 96);
        total.Panel(isLocal ? MatchPlates.OwnTotal : MatchPlates.OtherTotal);
        TotalScoreAnimator = Shines(total);
        var ramp = isLocal ? Ramp.Gold : Ramp.Dark;
        total.Child("Caption").Place(8, 10, 140, 28)
            .Term(Captions.Table.Total, MatchPlates.TotalCaption(isLocal)).UpperCase = true;
        var score = total.Child("Score").Place(6, 34, 144, 58).Label("0", ramp.Text(50));
        score.FixedDigits = true;
        _gameScoreLabel = score.Node.Add(new AnimatedScoreLabel(score));

        TurnHistory = node.Child("Rounds").Place(8, 118, 156, 10 * (RowHeight + RowGap)).List(RowHeight, RowGap,
            row => row.Centre(156, RowHeight).Add(new TurnHistoryItemView()),
            (item, index) => RoundShown?.Invoke(item, index));
    }

    public Node Node { get; }
    public StaticItemSizeScrollLayout TurnHistory { get; }
    public TotalScoreAnimator TotalScoreAnimator { get; }

    /// <summary>Wears the colours of the tournament's table.</summary>
    public bool IsTournament { set => _column.Sprite = value ? MatchPlates.TournamentColumn : MatchPlates.Column; }

    /// <summary>A row has to show the round of this number, counted from 0.</summary>
    public event Action<TurnHistoryItemView, int>? RoundShown;

    public void SetGameScore(int score) => _gameScoreLabel.SetScore(score);

    private static TotalScoreAnimator Shines(Node total)
    {
        var flash = total.Child("Flash").Fill().Panel(MatchPlates.TotalFlash);
        var window = total.Child("Shines").Fill(3);
        window.Add(new Clip { Radius = 19 });
        return new TotalScoreAnimator(flash, Shine("Upper", 38, -110, 110), Shine("Lower", -38, 110, -110));

        (Image, float, float, float) Shine(string name, float up, float from, float to) =>
            (window.Child(name).Centre(130, 10, from, up).Panel(MatchPlates.TotalShine), from, 0, to);
    }
}
