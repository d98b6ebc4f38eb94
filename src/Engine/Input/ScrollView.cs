namespace Engine;

/// <summary>
/// Moves a content that is larger than its window, by drag, wheel or code. Code wins: setting the content's place, or
/// a tween on it, ends the view's own movement.
/// </summary>
public sealed class ScrollView : Component, IDrag, IWheel
{
    /// <summary>Share of its speed that is left after a second.</summary>
    private const float Friction = 0.135f;
    private const float PullBack = 0.1f;
    private const float WheelStep = 120;
    private const double WheelRest = 0.15;

    private static readonly float _slowing = MathF.Log(Friction);

    private Vector2 _velocity;
    private Vector2 _known;
    private Vector2 _dragged;

    /// <summary>When a drag is over that no hand ends: that of the wheel, and one during which the list was switched off.</summary>
    private double _dragEnds = double.PositiveInfinity;

    public ScrollView(Node content, Node? viewport = null)
    {
        Content = content;
        Viewport = viewport!;
    }

    public Node Content { get; }

    /// <summary>The window through which the content is seen; this node, if no other is given.</summary>
    public Node Viewport { get; private set; }

    public bool Horizontal { get; set; }
    public bool Vertical { get; set; } = true;

    /// <summary>The arrow keys turn it as the wheel does. Not where they press buttons of its own.</summary>
    public bool TakesArrows { get; init; } = true;

    /// <summary>It is in the player's hand; the wheel doesn't count.</summary>
    public bool IsHeld { get; private set; }

    /// <summary>In canvas units a second.</summary>
    public Vector2 Velocity
    {
        get => _velocity;
        set => _velocity = value;
    }

    /// <summary>Once a frame, whenever the content's place has changed, by whatever cause; the argument is <see cref="Normalized"/>.</summary>
    public event Action<Vector2>? Moved;
    public event Action? DragBegan;
    public event Action? DragEnded;

    /// <summary>0 at the left and the bottom, 1 at the right and the top.</summary>
    public Vector2 Normalized
    {
        get
        {
            var (view, content) = Edges();
            var room = content.Size - view.Size;
            return new Vector2(
                room.X <= 0 ? 0 : (view.Min.X - content.Min.X) / room.X,
                room.Y <= 0 ? 1 : (view.Min.Y - content.Min.Y) / room.Y);
        }
        set
        {
            var (view, content) = Edges();
            var room = Vector2.Max(content.Size - view.Size, Vector2.Zero);
            var wanted = view.Min - room * value;
            var move = wanted - content.Min;
            Content.Anchored += new Vector2(Horizontal ? move.X : 0, Vertical ? move.Y : 0);
        }
    }

    internal bool IsMoving => IsHeld || _velocity != Vector2.Zero || !double.IsPositiveInfinity(_dragEnds) || Overshoot() != Vector2.Zero;

    public void StopMoving() => _velocity = Vector2.Zero;

    protected override void Joined()
    {
        Viewport ??= Node;
        Node.Hit = true;
        _known = Content.Anchored;
    }

    protected override void Off()
    {
        if (IsHeld)
            _dragEnds = 0;
        IsHeld = false;
        _velocity = Vector2.Zero;
    }

    void IDrag.DragBegan(Pointer pointer)
    {
        IsHeld = true;
        _velocity = _dragged = Vector2.Zero;
        // What the wheel has begun ends with the hand.
        _dragEnds = double.PositiveInfinity;
        DragBegan?.Invoke();
    }

    void IDrag.Dragged(Pointer pointer)
    {
        if (!IsHeld)
            return;
        var move = Free(pointer.Moved);
        var beyond = Overshoot();
        // Beyond an end the content follows less and less.
        if (beyond.X * move.X < 0)
            move.X *= 0.45f;
        if (beyond.Y * move.Y < 0)
            move.Y *= 0.45f;
        _dragged += move;
        Place(Content.Anchored + move);
    }

    void IDrag.DragEnded(Pointer pointer)
    {
        if (!IsHeld)
            return;
        IsHeld = false;
        DragEnded?.Invoke();
    }

    void IWheel.Turned(Vector2 notches)
    {
        if (IsHeld)
            return;
        if (!Vertical && notches.X == 0)
            notches = new Vector2(-notches.Y, 0);
        _velocity = Vector2.Zero;
        if (double.IsPositiveInfinity(_dragEnds))
            DragBegan?.Invoke();
        _dragEnds = GameLoop.Current.Clock.Now + WheelRest;
        Place(Content.Anchored + Free(-notches * WheelStep));
        Place(Content.Anchored + Overshoot());
    }

    internal void Advance(float step)
    {
        // A popup that springs up has no size at first, so nothing in it has a place.
        if (Viewport.Matrix.GetDeterminant() == 0)
            return;
        if (Content.Anchored != _known && !IsHeld)
        {
            // Somebody else moves the content.
            _velocity = Vector2.Zero;
            Report();
            return;
        }
        if (IsHeld)
        {
            _velocity = step > 0 ? Vector2.Lerp(_velocity, _dragged / step, 0.5f) : _velocity;
            _dragged = Vector2.Zero;
        }
        else
        {
            Glide(step);
        }
        if (GameLoop.Current.Clock.Now >= _dragEnds)
        {
            _dragEnds = double.PositiveInfinity;
            DragEnded?.Invoke();
        }
        if (_reported != Content.Anchored)
            Report();
    }

    private Vector2 _reported;

    private void Glide(float step)
    {
        var beyond = Overshoot();
        if (beyond != Vector2.Zero)
        {
            _velocity = Vector2.Zero;
            var back = beyond * (1 - MathF.Pow(0.001f, step / (PullBack * 4)));
            Place(Content.Anchored + (beyond.Length() < 1 ? beyond : back));
        }
        else if (_velocity != Vector2.Zero)
        {
            // It slows down all the time, so it gets equally far however long the frames are. While it has any speed it
            // moves: whoever waits for its last move always hears of one.
            var slower = _velocity * MathF.Pow(Friction, step);
            Place(Content.Anchored + (slower - _velocity) / _slowing);
            _velocity = slower;
            if (MathF.Abs(_velocity.X) < 1)
                _velocity.X = 0;
            if (MathF.Abs(_velocity.Y) < 1)
                _velocity.Y = 0;
        }
    }

    private void Place(Vector2 anchored) => Content.Anchored = _known = anchored;

    private void Report()
    {
        _known = _reported = Content.Anchored;
        Moved?.Invoke(Normalized);
    }

    private Vector2 Free(Vector2 move) => new(Horizontal ? move.X : 0, Vertical ? move.Y : 0);

    private (Rect View, Rect Content) Edges() => (Viewport.Rect, Content.BoundsIn(Viewport, false));

    /// <summary>How far the content must move to leave no gap; zero inside its range. Short contents rest at the left and the top.</summary>
    private Vector2 Overshoot()
    {
        var (view, content) = Edges();
        var x = content.Width <= view.Width || content.Min.X > view.Min.X ? view.Min.X - content.Min.X
            : content.Max.X < view.Max.X ? view.Max.X - content.Max.X : 0;
        var y = content.Height <= view.Height || content.Max.Y < view.Max.Y ? view.Max.Y - content.Max.Y
            : content.Min.Y > view.Min.Y ? view.Min.Y - content.Min.Y : 0;
        var beyond = Free(new Vector2(x, y));
        return new Vector2(MathF.Abs(beyond.X) < 0.01f ? 0 : beyond.X, MathF.Abs(beyond.Y) < 0.01f ? 0 : beyond.Y);
    }
}
