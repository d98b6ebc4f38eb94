namespace Components.GameOver;

/// <summary>A tournament match: the score, whether it is the player's best, and his place.</summary>
public sealed class TournamentTopBox : OnePlayerTopBox
{
    private int _currentPosition;
    private bool _newHighScoreReached;
    private Image _medal = null!;

    public ScoreBox NewHighScoreBox { get; private set; } = null!;
    public ScoreBox CurrentPositionBox { get; private set; } = null!;
    public Label NewHighScoreTitle => NewHighScoreBox.DescriptionText;

    protected override bool IsReached => _newHighScoreReached;

    /// <summary>The first three see their medal beside it.</summary>
    public void SetCurrentPosition(int position)
    {
        _currentPosition = position;
        _medal.Sprite = Art.Places.Medals.ElementAtOrDefault(position - 1) is { } medal ? GameLoop.Current.Pictures[medal] : null;
    }

    public void SetNewHighScoreReached(bool? isReached)
    {
        if (isReached is not { } reached)
            return;
        _newHighScoreReached = reached;
        NewHighScoreTitle.Term(reached ? Captions.Over.BestScore : Captions.Over.YourScore);
    }

    public override void ResetPlayer()
    {
        base.ResetPlayer();
        NewHighScoreBox.SetEmpty();
        NewHighScoreBox.SetScoreFast(0);
        CurrentPositionBox.SetScoreFast(0);
    }

    public void Show(Action onComplete)
    {
        CurrentPositionBox.SetScoreFast(_currentPosition);
        Show(NewHighScoreBox, () =>
        {
            NewHighScoreBox.SetCheckbox(_newHighScoreReached);
            return new Timeline().On(Node);
        }, onComplete);
    }

    protected override void Joined()
    {
        base.Joined();
        NewHighScoreBox = Box("Score", Captions.Over.YourScore, isLeft: true, checkBoxExist: true);
        CurrentPositionBox = Box("Place", Captions.Table.Place, isLeft: false, checkBoxExist: false);
        _medal = CurrentPositionBox.Node.Child("Medal").Fasten(Anchors.Right, -76, 0, 118, 118).Picture((Sprite?)null);
    }
}
