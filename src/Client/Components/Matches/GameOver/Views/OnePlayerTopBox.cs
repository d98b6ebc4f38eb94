namespace Components.GameOver;

/// <summary>The result of a player who was alone: he slides in, his score is counted, and it turns out whether it was enough.</summary>
public abstract class OnePlayerTopBox : Component
{
    private const float MoveDuration = 0.35f;
    private const float CountDuration = 1;

    private ISoundPlayer _soundPlayer = null!;
    private Tween? _show;

    public required ResultBackdrop Backdrop { get; init; }
    public GameOverAvatar Avatar { get; private set; } = null!;
    public GameOverLeagueView LeagueComponent { get; private set; } = null!;

    /// <summary>The score that is counted.</summary>
    protected int Score { get; private set; }

    protected abstract bool IsReached { get; }

    [Inject]
    public void Construct(ISoundPlayer soundPlayer) => _soundPlayer = soundPlayer;

    public void SetScore(int score) => Score = score;
    public void SetLeague(int id) => LeagueComponent.SetLeague(id);
    public void SetRank(int rank) => LeagueComponent.SetRank(rank);

    public virtual void ResetPlayer()
    {
        _show?.Stop();
        Backdrop.ResetBackdrop();
        Avatar.ResetAvatar();
        // From beyond the window's edge.
        Node.Anchored = new Vector2(-(GameLoop.Current.View.Size.X + Node.Size.X) / 2, Node.Anchored.Y);
    }

    public void HurryUp() => _show?.Stop(StopAt.EndWithSteps);

    /// <param name="counted">Shows the score.</param>
    /// <param name="end">Shows whether it was enough; it belongs to the show.</param>
    protected void Show(ScoreBox counted, Func<Tween> end, Action onComplete)
    {
        const float atRest = MoveDuration + GameOverAvatar.MovingTime;
        Backdrop.Glow(MoveDuration);
        _show = new Timeline()
            .At(0, Node.MoveToX(0, MoveDuration).Ease(Ease.OutSine))
            .At(MoveDuration, Avatar.GetShowTween())
            .At(atRest, counted.GetScoreTween(Score, CountDuration))
            .On(Node).Ended(() =>
            {
                if (IsReached)
                    _soundPlayer.Play(Sounds.Win);
                Backdrop.Tell(IsReached);
                _show = end().Ended(onComplete);
            });
    }

    protected override void Joined()
    {
        var place = Node.Child("Player").Fasten(Anchors.Top, 0, -250, 330, 330);
        Avatar = place.Child("Place").Fill().Add(new GameOverAvatar { PositionHide = new Vector2(-300, 0) });
        LeagueComponent = Avatar.Frame.Node.Add(new GameOverLeagueView(Avatar.Frame));
    }

    protected ScoreBox Box(string name, string term, bool isLeft, bool checkBoxExist) =>
        Node.Child(name).Fasten(Anchors.Bottom, isLeft ? -235 : 235, 85, 440, 170).Add(new ScoreBox(term, checkBoxExist));
}
