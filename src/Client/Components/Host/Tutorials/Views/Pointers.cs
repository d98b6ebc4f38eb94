namespace Components.Tutorials;

/// <summary>A hand that presses, again and again; rings spread from its tip.</summary>
public sealed class PointerView : Component
{
    private const float Size = 190;
    private const float WaveSize = 210;
    private const double WaveDuration = 1;
    private const double FingerMoveDuration = 0.4;
    private const float PointerScaleOut = 0.85f;

    /// <summary>Until the next press.</summary>
    private const double Interval = 2;

    private static readonly Vector2 _pointerPositionInitial = new(0, -70);
    private static readonly Vector2 _pointerPositionFinal = Vector2.Zero;

    private Image _pointer = null!;
    private Image[] _waves = [];
    private Tween? _pointerSequence;

    /// <summary>Invisible and still.</summary>
    public void ResetPointer()
    {
        _pointerSequence?.Stop();
        _pointerSequence = null;
        Hide();
        (_pointer.Node.Anchored, _pointer.Node.Scale) = (_pointerPositionInitial, Vector2.One);
        foreach (var wave in _waves)
            wave.Node.Scale = Vector2.Zero;
    }

    /// <summary>Presses until it is told otherwise.</summary>
    public void AnimateClick()
    {
        ResetPointer();
        var (hand, pressed) = (_pointer.Node, FingerMoveDuration);
        var sequence = new Timeline()
            .At(0, hand.MoveTo(_pointerPositionFinal, FingerMoveDuration).Ease(Ease.OutQuad))
            .At(0, _pointer.FadeTo(1, FingerMoveDuration / 2).Ease(Ease.OutCubic))
            .At(0, hand.ScaleTo(PointerScaleOut, FingerMoveDuration).Ease(Ease.InQuart));
        foreach (var (index, wave) in _waves.Index())
        {
            var begin = pressed + index * 0.2 * WaveDuration;
            sequence.At(begin, wave.Node.ScaleTo(1, WaveDuration).Ease(Ease.OutSine));
            sequence.At(begin, wave.FadeTo(0, 1.1 * WaveDuration).From(1).Ease(Ease.OutQuad));
        }
        _pointerSequence = sequence
            .At(pressed + 1.2 * WaveDuration, _pointer.FadeTo(0, FingerMoveDuration).Ease(Ease.InCubic))
            .Until(Interval + 1.2 * WaveDuration + 2 * FingerMoveDuration)
            .On(Node).Loop(Tween.Endless);
    }

    /// <summary>What it has asked for is done. One that never pressed stays as it is.</summary>
    public void PauseExecution()
    {
        if (_pointerSequence == null)
            return;
        Hide();
        _pointerSequence.Pause();
    }

    /// <param name="place">Where its tip presses, in the window.</param>
    public void SetPosition(Vector2 place) => Node.World = place;

    protected override void Joined()
    {
        _waves = [Wave("Wave1"), Wave("Wave2")];
        var hand = Node.Child("Hand").Centre(Size, Size);
        // Where the finger ends.
        hand.Pivot = new Vector2(0.44f, 0.88f);
        _pointer = hand.Picture(Art.Icons.Hand);
        ResetPointer();
    }

    private Image Wave(string name) => Node.Child(name).Centre(WaveSize, WaveSize).Panel(TutorialPlates.Wave);

    private void Hide()
    {
        _pointer.Alpha = 0;
        foreach (var wave in _waves)
            wave.Alpha = 0;
    }
}

/// <summary>A hand that presses for as long as it is there: for any screen that wants to say where.</summary>
public sealed class AutoPointerView(PointerView pointerView, bool shouldBeShown) : Component
{
    private bool _shouldBeShown = shouldBeShown;

    public void SetEnabled(bool value)
    {
        _shouldBeShown = value;
        Show();
    }

    protected override void On() => Show();
    protected override void Off() => pointerView.ResetPointer();

    private void Show()
    {
        if (_shouldBeShown && IsOn)
            pointerView.AnimateClick();
        else
            pointerView.ResetPointer();
    }
}

/// <summary>An arrow that jumps towards what it points at.</summary>
public sealed class ArrowPointerView : Component
{
    private const float StartDistance = 50;
    private const double UpDuration = 0.34;
    private const double DownDuration = 0.4;
    private const double DelayUp = 0.22;
    private const double DelayDown = 0.1;

    private Image _arrow = null!;
    private Tween? _tween;

    public ArrowDirection Direction { private get; set; }
    public Vector2 Offset { private get; set; }

    /// <param name="target">In the window.</param>
    public void PointAtTarget(Vector2 target, bool once)
    {
        ResetArrow();
        var away = new Vector2(0, Direction == ArrowDirection.Up ? -StartDistance : StartDistance);
        Node.Scale = new Vector2(1, Direction == ArrowDirection.Up ? 1 : -1);
        Node.World = target + Offset;
        var rest = Node.Anchored;
        Node.Anchored = rest + away;
        _arrow.Alpha = 1;
        _tween = new Timeline()
            .Then(Node.MoveTo(rest, UpDuration).Ease(Ease.InOutSine)).Wait(DelayUp)
            .Then(Node.MoveTo(rest + away, DownDuration).Ease(Ease.InOutSine)).Wait(DelayDown)
            .On(Node).Loop(once ? 1 : Tween.Endless);
    }

    public void ResetArrow()
    {
        _tween?.Stop(StopAt.End);
        _arrow.Alpha = 0;
    }

    protected override void Joined()
    {
        Node.Centre(84, 116);
        _arrow = Node.Panel(TutorialPlates.Arrow);
        _arrow.Alpha = 0;
    }
}
