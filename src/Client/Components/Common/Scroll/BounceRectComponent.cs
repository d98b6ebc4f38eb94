namespace Components.Common;

/// <param name="BounceForce">How high it jumps.</param>
/// <param name="CrumplingForce">How much of its height a squash takes.</param>
/// <param name="AnimationTime">Seconds for one jump.</param>
public sealed record BounceSettingsData(float BounceForce = 10, float CrumplingForce = 20, float AnimationTime = 2, float PauseBetweenLoops = 0.2f, int LoopsCount = Tween.Endless)
{
    /// <summary>From the ground up and back; both curves return to 0.</summary>
    public Ease JumpCurve { get; init; } = new Curve((0, 0), (0.1f, 0), (0.2f, 1), (0.32f, 0), (1, 0));
    public Ease CrumplingCurve { get; init; } = new Curve((0, 0), (0.08f, 1), (0.2f, 0), (0.32f, 0), (0.4f, 0.5f), (0.5f, 0), (1, 0));
}

/// <summary>Lets something squash and jump, over and over.</summary>
public sealed class BounceRectComponent : Component
{
    private Vector2 _defaultDeltaSize;
    private Vector2 _defaultPosition;
    private Tween? _bounceSeq;

    public BounceSettingsData Settings { get; set; } = new();

    /// <summary>Begins by itself.</summary>
    public bool InitOnStart { get; init; }

    /// <summary>Where and how it is now is its rest.</summary>
    public void SetupRect() => (_defaultDeltaSize, _defaultPosition) = (Node.SizeDelta, Node.Anchored);

    public void StartAnimation(bool setupPosition)
    {
        if (setupPosition)
            _defaultPosition = Node.Anchored;
        StopAnimation();
        _bounceSeq = new Timeline()
            .At(0, Node.MoveTo(_defaultPosition + new Vector2(0, Settings.BounceForce), Settings.AnimationTime).Ease(Settings.JumpCurve))
            .At(0, Node.SizeTo(_defaultDeltaSize - new Vector2(0, Settings.CrumplingForce), Settings.AnimationTime).Ease(Settings.CrumplingCurve))
            .Wait(Settings.PauseBetweenLoops)
            .On(Node).Loop(Settings.LoopsCount);
    }

    /// <summary>Back to its rest, at once.</summary>
    public void StopAnimation()
    {
        if (_bounceSeq == null)
            return;
        _bounceSeq.Stop();
        _bounceSeq = null;
        (Node.SizeDelta, Node.Anchored) = (_defaultDeltaSize, _defaultPosition);
    }

    public void PauseAnimation() => _bounceSeq?.Pause();
    public void RestoreAnimation() => _bounceSeq?.Play();

    protected override void Start()
    {
        if (!InitOnStart)
            return;
        SetupRect();
        StartAnimation(false);
    }
}
