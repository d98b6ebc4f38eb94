namespace Components.GameOver;

/// <summary>A risk match: the score against the goal, and a crown for reaching it.</summary>
public sealed class SinglePlayerTopBox : OnePlayerTopBox
{
    private int _goalScore;
    private bool _goalReached;

    public ScoreBox ScoreBox { get; private set; } = null!;
    public ScoreBox GoalBox { get; private set; } = null!;

    protected override bool IsReached => _goalReached;

    public void SetGoal(int goal) => _goalScore = goal;
    public void SetDidWin(bool? didWin) => _goalReached = didWin ?? _goalReached;

    public override void ResetPlayer()
    {
        base.ResetPlayer();
        GoalBox.SetEmpty();
        GoalBox.SetScoreFast(0);
        ScoreBox.SetScoreFast(0);
    }

    public void Show(Action onComplete)
    {
        GoalBox.SetScoreFast(_goalScore);
        Show(ScoreBox, () =>
        {
            GoalBox.SetCheckbox(_goalReached);
            return Avatar.ShowCrown(_goalReached);
        }, onComplete);
    }

    protected override void Joined()
    {
        base.Joined();
        ScoreBox = Box("Score", Captions.Over.YourScore, isLeft: true, checkBoxExist: false);
        GoalBox = Box("Goal", Captions.Table.Goal, isLeft: false, checkBoxExist: true);
    }
}
