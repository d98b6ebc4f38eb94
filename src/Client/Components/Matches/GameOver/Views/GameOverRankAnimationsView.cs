namespace Components.GameOver;

/// <summary>Moves the players to where the result shows them, and the league's stars as the match has changed them.</summary>
public sealed class GameOverRankAnimationsView : Component
{
    /// <summary>Stars in every league, as the screen counts them.</summary>
    public const int StarsInLeague = 10;

    private const float AnimationDuration = 0.6f;
    private const float StarAppearDuration = 0.18f;
    private const float StarMovementDuration = 0.18f;

    /// <summary>Before the first star and between two phases.</summary>
    private const float AnimationPretendInterval = 0.18f;

    /// <summary>Time from the beginning of one star to that of the next; they overlap.</summary>
    private const float StarStep = StarAppearDuration - 0.08f;
    private const float BetweenPhases = 0.12f;
    private const float RowFade = 0.1f;
    private const float LostStarFalls = 80;

    private ISoundPlayer _soundPlayer = null!;
    private Tween? _movementSequence;
    private Tween? _starsSequence;
    private int _starsInitial;
    private int _starsFinal;
    private int _totalStarsInLeagueInitial;
    private int _totalStarsInLeagueFinal;

    public required (Node Player, Node Opponent, Group Versus) Players { get; init; }

    /// <summary>Where the two stand before the movement, and where and how large after it.</summary>
    public required (Vector2 Player, Vector2 Opponent) PositionsInitial { get; init; }
    public required (Vector2 Player, Vector2 Opponent) PositionsFinal { get; init; }
    public required float OpponentScaleFinal { get; init; }

    /// <summary>The row, and its stars from left to right.</summary>
    public required Group StarsContent { get; init; }
    public required IReadOnlyList<Image> StarsImages { get; init; }

    /// <summary>Where the stars fly when they have made a new league.</summary>
    public required Node FinalStarsPosition { get; init; }

    /// <summary>Wears the player's rank.</summary>
    public required AvatarFrame StarsCountLabel { get; init; }

    public StarsChangeType ChangeType { get; set; }

    /// <summary>A full row has flown off; what follows are the next league's stars.</summary>
    public event Action? StarsFlown;

    public bool HasStarsFinally => _starsFinal > 0;

    /// <summary>Below 0 there are no stars to show.</summary>
    public bool StarsEnabled => _starsInitial >= 0;

    [Inject]
    public void Construct(ISoundPlayer soundPlayer) => _soundPlayer = soundPlayer;

    /// <summary>A rank counts the stars that are missing.</summary>
    public void SetRankText(int totalStarsInLeague, int stars) => StarsCountLabel.RankNumber = totalStarsInLeague - stars;

    public void SetStarsInitial(int count, int total)
    {
        (_starsInitial, _totalStarsInLeagueInitial) = (count, total);
        ResetRankText();
    }

    public void SetStarsFinal(int count, int total) => (_starsFinal, _totalStarsInLeagueFinal) = (count, total);

    public void ResetRankText() => SetRankText(_totalStarsInLeagueInitial, _starsInitial);

    public void ResetStarsAnimation()
    {
        _starsSequence?.Stop();
        ResetStarsPositions();
        SetActiveStarsCount(0);
        StarsContent.FadeTo(0, RowFade);
    }

    public void ResetFrameAnimation()
    {
        _movementSequence?.Stop();
        var (player, opponent, versus) = Players;
        (player.Anchored, opponent.Anchored) = PositionsInitial;
        player.Scale = opponent.Scale = Vector2.One;
        versus.Alpha = 1;
    }

    /// <summary>The players step apart, and the sign between them goes.</summary>
    public void AnimateMovement()
    {
        var (player, opponent, versus) = Players;
        _movementSequence = new Timeline()
            .At(0, opponent.MoveTo(PositionsFinal.Opponent, AnimationDuration).Ease(Ease.Linear))
            .At(0, player.MoveTo(PositionsFinal.Player, AnimationDuration).Ease(Ease.Linear))
            .At(0, versus.FadeTo(0, AnimationDuration / 2).Ease(Ease.Linear))
            .At(0, opponent.ScaleTo(OpponentScaleFinal, AnimationDuration).Ease(Ease.Linear))
            .On(Node).Ease(Ease.OutCubic);
    }

    /// <summary>Prepares the stars' movement.</summary>
    /// <returns>Seconds of its first phase; a new league's frame begins to appear after it.</returns>
    public float SetupAnimation()
    {
        _starsSequence?.Stop();
        ResetStarsPositions();
        SetActiveStarsCount(_starsInitial);
        var sequence = new Timeline();
        sequence.On(Node).Paused().Ended(() => SetRankText(_totalStarsInLeagueFinal, _starsFinal));
        _starsSequence = sequence;
        if (ChangeType != StarsChangeType.StarsEmpty)
            sequence.At(0, StarsContent.FadeTo(StarsEnabled ? 1 : 0, RowFade));

        const float begin = AnimationPretendInterval;
        switch (ChangeType)
        {
            case StarsChangeType.StarsUp:
                return StarsUp(sequence, begin, _starsInitial, _starsFinal);
            case StarsChangeType.StarsDown:
                return StarsDown(sequence, begin, _starsInitial, _starsFinal);
            case StarsChangeType.LevelUp:
                var filled = StarsUp(sequence, begin, _starsInitial, StarsInLeague);
                var gone = begin + filled + StarsFlyOut(sequence, begin + filled);
                StarsUp(sequence, gone + BetweenPhases, 0, _starsFinal);
                return filled;
            case StarsChangeType.LevelDown:
                var emptied = StarsDown(sequence, begin, _starsInitial, 0);
                for (var star = 0; star < StarsInLeague; star++)
                    sequence.At(begin + emptied, GetStarToggleTween(star, show: true, soundEnabled: false));
                StarsDown(sequence, begin + emptied + StarAppearDuration + BetweenPhases, StarsInLeague, _starsFinal);
                return emptied;
            case StarsChangeType.Legend:
                var full = StarsUp(sequence, begin, _starsInitial, StarsInLeague);
                sequence.At(begin + full + StarsFlyOut(sequence, begin + full) + BetweenPhases, StarsContent.FadeTo(0, RowFade));
                return full;
            default:
                return 0;
        }
    }

    public void PlayAnimation() => _starsSequence?.Play();

    public void HurryUp()
    {
        if (_starsSequence is { IsPlaying: true })
            _starsSequence.Stop(StopAt.EndWithSteps);
    }

    private void SetActiveStarsCount(int count)
    {
        foreach (var (index, star) in StarsImages.Index())
            star.Alpha = index < count ? 1 : 0;
    }

    private void ResetStarsPositions()
    {
        foreach (var star in StarsImages)
            (star.Node.Anchored, star.Node.Scale) = (Vector2.Zero, Vector2.One);
    }

    private float StarsUp(Timeline sequence, float at, int from, int to)
    {
        if (to <= from)
            return 0;
        for (var i = 0; i < to - from; i++)
            sequence.At(at + i * StarStep, GetStarToggleTween(from + i, show: true, soundEnabled: true));
        return StarAppearDuration + (to - from) * StarStep;
    }

    private float StarsDown(Timeline sequence, float at, int from, int to)
    {
        if (from == 0 || from <= to)
            return 0;
        for (var i = 0; i < from - to; i++)
            sequence.At(at + i * StarStep, GetStarToggleTween(from - 1 - i, show: false, soundEnabled: true));
        return StarAppearDuration + (from - to) * StarStep;
    }

    private float StarsFlyOut(Timeline sequence, float at)
    {
        const float step = StarMovementDuration - 0.08f;
        foreach (var (index, star) in StarsImages.Index())
        {
            var begin = at + index * step;
            sequence.At(begin, star.Node.MoveWorld(FinalStarsPosition.World, StarMovementDuration)
                .Started(() => _soundPlayer.Play(Sounds.StarMove, overlap: true)));
            // It melts into the frame.
            sequence.At(begin + StarMovementDuration * 0.6, star.FadeTo(0, StarMovementDuration * 0.4));
        }
        sequence.Call(at + (StarsImages.Count - 1) * step + StarMovementDuration, () =>
        {
            SetActiveStarsCount(0);
            ResetStarsPositions();
            StarsFlown?.Invoke();
        });
        return StarMovementDuration + StarsImages.Count * step;
    }

    /// <summary>A star pops in; a lost one falls.</summary>
    private Tween GetStarToggleTween(int index, bool show, bool soundEnabled)
    {
        var star = StarsImages[index];
        var toggle = new Timeline().At(0, star.FadeTo(show ? 1 : 0, StarAppearDuration));
        if (show)
            toggle.At(0, star.Node.ScaleTo(1, StarAppearDuration).FromLater(new Vector2(1.8f)));
        else
            toggle.At(0, star.Node.MoveTo(new Vector2(0, -LostStarFalls), StarAppearDuration).Ease(Ease.InCubic));
        return toggle.On(star.Node).Started(() =>
        {
            if (show)
                star.Node.Anchored = Vector2.Zero;
            if (soundEnabled)
                _soundPlayer.Play(Sounds.StarAppear, overlap: true);
        });
    }
}
