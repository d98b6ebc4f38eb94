namespace GameUI;

/// <summary>The cup, whose back lies behind the dice and its front before them. Both parts move as one.</summary>
public sealed class CupView
{
    private readonly Node _cupTop;
    private readonly Node _cupBottom;
    private readonly Node _shadow;
    private readonly Image _foreground;
    private readonly Image _background;
    private readonly Shine _shine;
    private Tween? _growth;

    /// <param name="cupTop">Before the dice.</param>
    /// <param name="cupBottom">Behind the dice.</param>
    public CupView(Node cupTop, Node cupBottom, Node shadow, Vector2 defaultPosition, CupData cup)
    {
        (_cupTop, _cupBottom, _shadow, DefaultPosition) = (cupTop, cupBottom, shadow, defaultPosition);
        _foreground = cupTop.Add(new Image());
        _background = cupBottom.Add(new Image());
        _shine = cupTop.Add(new Shine { Pause = 1.6 });
        shadow.Panel(TablePlates.CupShadow);
        SetCup(cup);
        LocalPosition = defaultPosition;
    }

    /// <summary>Where it stands at rest.</summary>
    public Vector2 DefaultPosition { get; }

    public Vector2 LocalPosition
    {
        get => _cupTop.Anchored;
        set
        {
            _cupTop.Anchored = _cupBottom.Anchored = value;
            _shadow.Anchored = value + new Vector2(2, -216);
        }
    }

    /// <summary>In degrees, from 0 up to 360.</summary>
    public float LocalRotation
    {
        get => _cupTop.Angle;
        set => _cupTop.Angle = _cupBottom.Angle = value;
    }

    public bool IsShining
    {
        set
        {
            if (value)
                _shine.Play();
            else
                _shine.Stop();
        }
    }

    public void SetCup(CupData cup)
    {
        var (position, rotation) = (LocalPosition, LocalRotation);
        _foreground.Sprite = cup.Foreground.Sprite;
        _background.Sprite = cup.Background.Sprite;
        _cupTop.Pivot = cup.ForegroundPosition.Pivot;
        _cupBottom.Pivot = cup.BackgroundPosition.Pivot;
        (LocalPosition, LocalRotation) = (position, rotation);
    }

    /// <summary>Answers a hand that is over it or presses it.</summary>
    public void Grow(float scale)
    {
        _growth?.Stop();
        if (_cupTop.Scale.X != scale)
            _growth = Tweening.Of(_cupTop, () => _cupTop.Scale, s => _cupTop.Scale = _cupBottom.Scale = s, new Vector2(scale), 0.12).Ease(Ease.OutBack);
    }

    public ValueTween<Vector2> MoveTo(Vector2 position, double seconds) =>
        Tweening.Of(_cupTop, () => LocalPosition, p => LocalPosition = p, position, seconds);

    /// <summary>The shorter way.</summary>
    public ValueTween<float> TurnTo(float degrees, double seconds) =>
        Tweening.Of(_cupTop, () => MathF.IEEERemainder(LocalRotation, 360), a => LocalRotation = a, degrees, seconds);

    /// <summary>Swings about the present pose and ends there.</summary>
    public Tween Shake(double seconds, float degrees, int swings, float randomness) =>
        _cupTop.Shake(seconds, new Vector2(0, 9), degrees, swings, randomness).Stepped(Follow);

    private void Follow()
    {
        LocalPosition = _cupTop.Anchored;
        LocalRotation = _cupTop.Angle;
    }
}
