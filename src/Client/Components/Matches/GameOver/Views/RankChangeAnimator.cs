namespace Components.GameOver;

/// <summary>Lets the frame of the player's league shine and become that of the next one.</summary>
public sealed class RankChangeAnimator(AvatarFrame frame) : Component
{
    private const float CurrentEffectDuration = 0.8f;
    private const float CurrentShineDuration = 0.8f;
    private const float CurrentImgFadeDuration = 0.3f;
    private const float SwitchFramesDuration = 1;
    private const float ShineAdditionalDuration = 0.27f;
    private const float Begin = 0.3f;

    private static readonly Ease _sequenceCurve = Ease.Linear;
    private static readonly Ease _sequenceCurveDissolve = Ease.OutSine;

    private ISoundPlayer _soundPlayer = null!;
    private Image _next = null!;
    private Tone _currentEffect = null!;
    private Tone _nextEffect = null!;
    private Image _nextShine = null!;
    private Dissolve _nextShineDissolve = null!;
    private Image _unifiedShine = null!;
    private Tween? _animation;

    [Inject]
    public void Construct(ISoundPlayer soundPlayer) => _soundPlayer = soundPlayer;

    public void SetCurrentFrame(Sprite sprite) => frame.League = sprite;

    public void SetNextFrame(Sprite sprite) => _next.Sprite = _nextShine.Sprite = sprite;

    /// <summary>Back to the current frame, without telling those who wait for the transition.</summary>
    public void ResetFrames()
    {
        _animation?.Stop();
        (frame.Border.Alpha, _currentEffect.Mix) = (1, 0);
        (_next.Alpha, _nextEffect.Mix) = (0, 0.7f);
        (_nextShine.Alpha, _nextShineDissolve.Gone, _unifiedShine.Alpha) = (0, 0, 0);
    }

    /// <param name="interval">Seconds before it begins.</param>
    public void PlayTransitionAnimation(float interval, Action onComplete)
    {
        const float longShine = CurrentShineDuration + ShineAdditionalDuration;
        const float afterShine = Begin + ShineAdditionalDuration;
        var sequence = new Timeline();
        At(0, _currentEffect.MixTo(0.6f, CurrentEffectDuration));
        At(Begin, _unifiedShine.FadeTo(1, longShine).Ease(Ease.InOutQuad));
        At(Begin, _nextShine.FadeTo(1, longShine).Ease(Ease.InOutQuad));
        At(afterShine + CurrentShineDuration * 0.2f, _nextShine.FadeTo(1, SwitchFramesDuration * 0.7f).Ease(Ease.InCubic));
        At(afterShine + CurrentShineDuration * 0.4f, _next.FadeTo(1, SwitchFramesDuration * 0.7f).Ease(Ease.InCubic));
        At(afterShine + CurrentImgFadeDuration * 0.4f + SwitchFramesDuration * 0.3f,
            _unifiedShine.FadeTo(0, SwitchFramesDuration * 1.8f).Ease(_sequenceCurveDissolve));
        At(afterShine + CurrentImgFadeDuration * 0.4f + SwitchFramesDuration * 0.6f,
            _nextShineDissolve.DissolveTo(1, SwitchFramesDuration * 1.8f).Ease(_sequenceCurveDissolve));
        At(afterShine + CurrentShineDuration * 0.4f + SwitchFramesDuration * 0.6f, frame.Border.FadeTo(0, SwitchFramesDuration));
        At(afterShine + CurrentImgFadeDuration * 0.5f + SwitchFramesDuration * 1.6f, _nextEffect.MixTo(0, CurrentShineDuration));
        _animation = sequence.On(Node).Ease(_sequenceCurve)
            .Started(() => _soundPlayer.Play(Sounds.FrameChange))
            .Ended(() =>
            {
                // What has dissolved would still cost every frame.
                _nextShine.Alpha = 0;
                onComplete();
            });

        void At(float time, Tween tween) => sequence.At(interval + time, tween);
    }

    public void HurryUp() => _animation?.Stop(StopAt.EndWithSteps);

    protected override void Joined()
    {
        _currentEffect = frame.Border.Node.Add<Tone>();
        _next = Over("NextFrame");
        _nextEffect = _next.Node.Add<Tone>();
        _nextShine = Over("NextFrameShine");
        _nextShine.Node.Add(new Tone { Mix = 1 });
        _nextShineDissolve = _nextShine.Node.Add<Dissolve>();
        // Light all round, behind both frames.
        var light = frame.Node.Child("UnifiedFrameShine").Fill(-frame.Node.Size.X * 0.3f);
        light.Index = 0;
        _unifiedShine = light.Panel(Plates.Glow);
    }

    /// <summary>On the frame, below the rank.</summary>
    private Image Over(string name)
    {
        var node = frame.Node.Child(name).Fill();
        node.Index = frame.Plate.Index;
        return node.Picture((Sprite?)null);
    }
}
