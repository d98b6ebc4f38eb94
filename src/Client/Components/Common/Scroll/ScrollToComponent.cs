namespace Components.Common;

/// <summary>
/// Scrolls a content to a point, given as its anchored place. A movement that is stopped or replaced counts as
/// complete, too; a touch stops it.
/// </summary>
public sealed class ScrollToComponent(Node scrollableContent) : Component, IPress
{
    private Tween? _scrollTween;

    /// <summary>Which of a point's axes count.</summary>
    public bool Horizontal { get; init; }

    /// <inheritdoc cref="Horizontal"/>
    public bool Vertical { get; init; }
    public Ease MovementPattern { get; init; } = Ease.OutQuad;
    public bool TouchStopsMovement { get; init; } = true;
    public Node Content { get; set; } = scrollableContent;

    /// <summary>How many seconds a scroll takes.</summary>
    public double Speed { get; private set; } = 1;

    public Vector2 StartPoint { get; private set; }
    public Vector2 EndPoint { get; private set; }

    public event Action? OnScrollComplete;

    public void SetSpeed(double seconds) => Speed = seconds;

    public void SetStartPoint(Vector2 point, bool setContentToPosition)
    {
        StartPoint = Mask(point);
        if (setContentToPosition)
            Content.Anchored = StartPoint;
    }

    public void SetEndPoint(Vector2 point) => EndPoint = Mask(point);

    public void ScrollTo(Vector2 point) => Scroll(point, Speed);

    /// <summary>Takes longer for a longer way.</summary>
    public void ScrollToWithAutoSpeed(Vector2 point, float speedPerElement, float elementHeight) =>
        Scroll(point, Vector2.Distance(Content.Anchored, point) / elementHeight * speedPerElement);

    public void SetScrollPosition(Vector2 point)
    {
        SetEndPoint(point);
        StopScrolling(false);
        Content.Anchored = EndPoint;
    }

    /// <param name="complete">The content jumps to the end; else it stays.</param>
    public void StopScrolling(bool complete)
    {
        var running = _scrollTween;
        _scrollTween = null;
        if (running == null)
            return;
        running.Stop(complete ? StopAt.End : StopAt.Here);
        // At its end the tween has told it itself.
        if (!complete)
            OnScrollComplete?.Invoke();
    }

    void IPress.Pressed(Pointer pointer)
    {
        if (TouchStopsMovement)
            StopScrolling(false);
    }

    void IPress.Released(Pointer pointer) { }

    private void Scroll(Vector2 point, double seconds)
    {
        SetEndPoint(point);
        StopScrolling(false);
        _scrollTween = Content.MoveTo(EndPoint, seconds).Ease(MovementPattern).Ended(() =>
        {
            _scrollTween = null;
            OnScrollComplete?.Invoke();
        });
    }

    private Vector2 Mask(Vector2 point) => new(Horizontal ? point.X : Content.Anchored.X, Vertical ? point.Y : Content.Anchored.Y);
}
