namespace Components.Lobby;

/// <summary>The harbour in its moods: in colour or grey, clear or blurred, moving or still.</summary>
public sealed class BackgroundView : Component
{
    private const float GrayScaleChangeDuration = 0.3f;
    private const float BlurDuration = 0.2f;

    /// <summary>Grey things are a little darker, or they would shine, and keep the evening's plum.</summary>
    private const float GreyBrightness = 0.85f;
    private const float GreyTint = 0.4f;

    private readonly Tone[] _colourEffects;
    private readonly Group _still;
    private readonly Node _moving;
    private readonly LobbyAnimationView _lobbyAnimationView;
    private readonly Group _harbour;
    private readonly Group _blur;
    private readonly Image _blurredBackground;
    private Tween? _grayscaleTween;
    private Tween? _blurTween;
    private Snapshot? _snapshot;
    private bool _isGrey;

    /// <param name="still">Stands in for the moving bay while the animation is off.</param>
    public BackgroundView(Node harbour, Node still, Node moving, LobbyAnimationView animation, Node blur)
    {
        (_moving, _lobbyAnimationView) = (moving, animation);
        (_still, _harbour, _blur, _blurredBackground) = (still.Add<Group>(), harbour.Add<Group>(), blur.Add<Group>(), blur.Add<Image>());
        _colourEffects = [.. harbour.Below<Visual>().Append(_blurredBackground).Select(visual => visual.Node.Add<Tone>())];
        blur.Active = false;
        // Only transparent, so that it is drawn ahead: the first start asks for it at once.
        _still.Alpha = _blur.Alpha = 0;
    }

    /// <summary>From 0, in colour, to 1, grey.</summary>
    public float EffectFactor
    {
        get => _colourEffects[0].Grey;
        private set
        {
            foreach (var effect in _colourEffects)
                (effect.Grey, effect.Brightness, effect.Mix, effect.MixWith) = (value, 1 - value * (1 - GreyBrightness), value * GreyTint, Ramp.Purple.Lip);
        }
    }

    public void TweenGrayscale(bool on)
    {
        _isGrey = on;
        _grayscaleTween?.Stop();
        _grayscaleTween = Tweening.Of(Node, () => EffectFactor, factor => EffectFactor = factor, on ? 1 : 0, GrayScaleChangeDuration);
    }

    public void BlurActive(bool on)
    {
        if (on && _snapshot == null)
            CaptureImage();
        if (!on && !_isGrey)
        {
            // The last touch of grey would be laid over all of the harbour, which takes longer than a frame.
            _grayscaleTween?.Stop();
            EffectFactor = 0;
        }
        _blurTween?.Stop();
        _harbour.Alpha = 1;
        _blur.Node.Active = true;
        _blurTween = _blur.FadeTo(on ? 1 : 0, BlurDuration).Ended(() =>
        {
            // What is wholly covered needs no drawing.
            _harbour.Alpha = on ? 0 : 1;
            _blur.Node.Active = on;
        });
        _lobbyAnimationView.FreezeAnimation(on);
    }

    public void AnimationActive(bool on)
    {
        _moving.Active = on;
        _still.Alpha = on ? 0 : 1;
    }

    protected override void Wake() => GameLoop.Current.View.Resized.Subscribe(_ =>
    {
        if (_snapshot != null)
            CaptureImage();
    }).RegisterTo(Life);

    protected override void Destroyed() => _snapshot?.Dispose();

    /// <summary>The harbour in colour, blurred; it serves for every blur until the window gets another size.</summary>
    private void CaptureImage()
    {
        var (shown, alpha, grey) = (_blur.Node.Active, _harbour.Alpha, EffectFactor);
        (_blur.Node.Active, _harbour.Alpha, EffectFactor) = (false, 1, 0);
        _snapshot?.Dispose();
        _blurredBackground.Sprite = _snapshot = GameLoop.Current.View.Snapshot(including: Node.Need<Canvas>());
        (_blur.Node.Active, _harbour.Alpha, EffectFactor) = (shown, alpha, grey);
    }
}
