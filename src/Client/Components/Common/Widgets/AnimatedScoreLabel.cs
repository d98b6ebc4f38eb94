namespace Components.Common;

/// <param name="DelayBeforeAnimation">Seconds for which a newer score may still take the place of this one.</param>
/// <param name="DurationPerNDigits">Seconds of counting for each <paramref name="NDigits"/> points.</param>
/// <param name="MaxScaleAppender">How much the text grows at the longest count.</param>
public sealed record AnimatedScoreTextSettings(
    bool DelayScoreAnimation = true,
    float DelayBeforeAnimation = 0.1f,
    float DurationPerNDigits = 0.2f,
    float NDigits = 100,
    float MaxDuration = 1,
    float ScaleDurationAppender = 0.2f,
    float MaxScaleAppender = 0.24f)
{
    public Ease IncrementScoreCurve { get; init; } = Ease.OutQuad;

    /// <summary>Returns to 0.</summary>
    public Ease BounceScaleCurve { get; init; } = new(t => MathF.Sin(MathF.PI * t));
}

/// <summary>A score that counts up to a higher one and swells meanwhile. Anything else it shows at once.</summary>
public sealed class AnimatedScoreLabel(Label scoreText, AnimatedScoreTextSettings? settings = null) : Component
{
    private const int Nothing = -1;

    private readonly AnimatedScoreTextSettings _settings = settings ?? new();
    private IDisposable? _update;
    private Tween? _sequence;
    private int _currentScore = Nothing;
    private int _intermediateValue = Nothing;

    public void SetScore(int score)
    {
        _update?.Dispose();
        if (_settings.DelayScoreAnimation)
            _update = GameLoop.Current.Clock.After(_settings.DelayBeforeAnimation, () => Apply(score));
        else
            Apply(score);
    }

    public void ResetScore()
    {
        Stop();
        _currentScore = _intermediateValue = Nothing;
        scoreText.Number(0);
    }

    protected override void Off() => ResetScore();

    private void Apply(int score)
    {
        if (score == _currentScore)
            return;
        Stop();
        var (isFirst, from) = (_currentScore == Nothing, Math.Max(0, _intermediateValue));
        _currentScore = score;
        var duration = Math.Min(Math.Abs(score - from) / _settings.NDigits * _settings.DurationPerNDigits, _settings.MaxDuration);
        if (isFirst || from >= score || duration <= 0)
        {
            Show(score);
            return;
        }
        _sequence = new Timeline()
            .At(0, Tweening.Of(Node, () => from, Show, score, duration + _settings.ScaleDurationAppender).Ease(_settings.IncrementScoreCurve))
            .At(0, scoreText.Node.ScaleTo(1 + duration / _settings.MaxDuration * _settings.MaxScaleAppender, duration).Ease(_settings.BounceScaleCurve))
            .On(Node);
    }

    private void Show(int score)
    {
        _intermediateValue = score;
        scoreText.Number(score);
    }

    private void Stop()
    {
        _update?.Dispose();
        _sequence?.Stop();
        scoreText.Node.Scale = Vector2.One;
    }
}
