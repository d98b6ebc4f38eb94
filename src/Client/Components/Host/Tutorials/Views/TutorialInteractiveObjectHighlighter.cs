namespace Components.Tutorials;

/// <summary>Frames one thing of the screen below, and goes with it when it moves. The frame takes the clicks that are meant for it.</summary>
public abstract class TutorialInteractiveObjectHighlighterAbstract(Sprite ring) : Component, ILateUpdate
{
    private const double HideTime = 0.2;
    private const float HiddenScale = 1.2f;
    private const float InitialZoomScale = 1.6f;

    private static readonly Vector2 _wide = new(240, 240);

    private Image _highlightImage = null!;
    private Image _frame = null!;
    private Node? _target;
    private HighlightSettings _highlightSettings = new();
    private (Vector2 Middle, Vector2 Size) _from;
    private float _way = 1;

    /// <summary>A press on it is one on the thing.</summary>
    public Button HighlightInteractionButton { get; private set; } = null!;

    /// <summary>Where the highlight is now, also on its way.</summary>
    public Vector2 GetTargetPosition => Node.World;

    /// <summary>What lies in it is seen as it is; null where the thing's own picture is shown instead.</summary>
    public Node? Window => _highlightImage.Sprite == null ? _frame.Node : null;
    public float Strength => _frame.Alpha;

    /// <summary>Round the window's corners.</summary>
    public abstract float Radius { get; }

    /// <summary>Another thing is always reached by a movement, whatever the step says.</summary>
    protected virtual bool AlwaysGlides => false;

    /// <param name="target">Null, or settings that are off, hide it at once.</param>
    public void Setup(Node? target, HighlightSettings settings)
    {
        var wasSeen = Node.Active && _frame.Alpha > 0;
        (_target, _highlightSettings) = (settings.Enabled ? target : null, settings);
        Reset();
        // One that comes out of nowhere closes in on the thing.
        if (wasSeen)
            _from = (Node.Anchored, _frame.Node.Size);
        else if (_target?.BoundsIn(Node.Parent!, withChildren: true) is { } place)
            _from = (place.Middle, place.Size + _wide);
        Node.Active = _target != null;
        _highlightImage.Sprite = settings.UseObjectsForm ? _target?.Get<Image>()?.Sprite : null;
        Node.Scale = new Vector2(settings.MotionType == MotionType.ZoomOnObject ? InitialZoomScale : 1);
        _way = 0;
        Follow();
    }

    /// <summary>Null where nothing is framed.</summary>
    public Tween? PlaybackHighlightAnimation()
    {
        if (_target == null)
            return null;
        var (seconds, curve) = (_highlightSettings.Duration, _highlightSettings.Curve);
        return new Timeline()
            .At(0, (Window == null ? _highlightImage : _frame).FadeTo(1, seconds).Ease(curve))
            .At(0, Node.ScaleTo(1, seconds).Ease(curve))
            .At(0, Tweening.Of(Node, () => _way, way => _way = way, 1, seconds).Ease(curve))
            .On(Node);
    }

    public Tween HideHighlight() => new Timeline()
        .At(0, _highlightImage.FadeTo(0, HideTime).Ease(Ease.OutSine))
        .At(0, _frame.FadeTo(0, HideTime).Ease(Ease.OutSine))
        .At(0, Node.ScaleTo(HiddenScale, HideTime).Ease(Ease.InSine))
        .On(Node);

    public void Reset() => _highlightImage.Alpha = _frame.Alpha = 0;

    void ILateUpdate.LateUpdate() => Follow();

    protected override void Joined()
    {
        Node.Centre(0, 0);
        _highlightImage = Node.Child("Form").Centre(0, 0).Add(new Image());
        _frame = Node.Child("Frame").Centre(0, 0).Panel(ring);
        HighlightInteractionButton = _frame.Node.Add(new Button { Shortcut = Key.Enter });
        Reset();
    }

    /// <param name="target">The size of all that belongs to the thing.</param>
    protected abstract Vector2 FrameSize(Vector2 target);

    private void Follow()
    {
        if (_target is not { IsDestroyed: false })
            return;
        var place = _target.BoundsIn(Node.Parent!, withChildren: true);
        var size = FrameSize(place.Size) + _highlightSettings.CircleDeltaSizeOffset;
        var isSmooth = _highlightSettings.MotionType == MotionType.SmoothMovement;
        Node.Anchored = isSmooth || AlwaysGlides ? Vector2.Lerp(_from.Middle, place.Middle, _way) : place.Middle;
        _frame.Node.Size = isSmooth ? Vector2.Lerp(_from.Size, size, _way) : size;
        _frame.Node.Anchored = _highlightSettings.CircleRectPositionOffset;
        _highlightImage.Node.Size = place.Size;
    }
}

/// <summary>A circle on the thing's longer side.</summary>
public sealed class TutorialInteractiveObjectHighlighter() : TutorialInteractiveObjectHighlighterAbstract(Plates.HintCircle)
{
    private const float CircleRadiusOffset = 40;

    public override float Radius => 9999;

    protected override Vector2 FrameSize(Vector2 target) => new(CircleRadiusOffset + Math.Max(target.X, target.Y));
}

/// <summary>A frame in the thing's own proportions.</summary>
public sealed class TutorialInteractiveObjectHighlighterSquare() : TutorialInteractiveObjectHighlighterAbstract(Plates.HintFrame)
{
    private static readonly Vector2 _squareRadiusOffset = new(28);

    public override float Radius => 46;
    protected override bool AlwaysGlides => true;

    protected override Vector2 FrameSize(Vector2 target) => target + _squareRadiusOffset;
}
