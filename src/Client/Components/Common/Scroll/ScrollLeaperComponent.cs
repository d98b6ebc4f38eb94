namespace Components.Common;

/// <summary>
/// Lets a carousel come to rest on whole pages. An <see cref="IndexCatcher"/> tells it which one, see
/// <see cref="SetCurrentIndex"/>.
/// </summary>
/// <param name="scroll">Its content is fastened by its left end to that of the window.</param>
/// <param name="page">As wide as one page.</param>
public sealed class ScrollLeaperComponent(ScrollView scroll, Node page) : Component
{
    private Tween? _movementTween;
    private int _indexCurrent;
    private bool _isLocked;

    /// <summary>From the beginning of a leap until the next drag.</summary>
    private bool _isAutoMove;

    public double MovementDuration { get; init; } = 0.3;

    /// <summary>A carousel slower than this leaps.</summary>
    public float VelocityThreshold { get; init; } = 160;
    public Ease Easing { get; init; } = Ease.OutCubic;

    /// <summary>It has come to rest on this page.</summary>
    public event Action<int>? OnIndexChange;

    /// <summary>Where the carousel belongs. Nothing moves yet.</summary>
    public void SetCurrentIndex(int index) => _indexCurrent = index;

    public void ScrollTo(int index)
    {
        _isAutoMove = true;
        _movementTween?.Stop();
        _movementTween = scroll.Content.MoveToX(-page.Size.X * index, MovementDuration).Ease(Easing).Ended(() => OnIndexChange?.Invoke(index));
    }

    /// <summary>Whether there is a next page is the caller's business.</summary>
    public void ScrollToNext() => ScrollTo(_indexCurrent + 1);
    public void ScrollToPrevious() => ScrollTo(_indexCurrent - 1);

    public void SetInstantPosition(int index)
    {
        _movementTween?.Stop();
        scroll.Content.Anchored = scroll.Content.Anchored with { X = -page.Size.X * index };
        OnIndexChange?.Invoke(index);
    }

    /// <summary>It stays where the hand holds it.</summary>
    public void LockAutoScrolling()
    {
        _isAutoMove = false;
        _movementTween?.Stop();
        _isLocked = true;
    }

    public void UnlockAutoScrolling()
    {
        // A leap that began in his hand doesn't keep it from coming to rest.
        _isLocked = _isAutoMove = false;
        if (MathF.Abs(scroll.Velocity.X) < 1)
            ScrollTo(_indexCurrent);
    }

    protected override void On()
    {
        scroll.Moved += OnScrollMove;
        scroll.DragBegan += LockAutoScrolling;
        scroll.DragEnded += UnlockAutoScrolling;
    }

    protected override void Off()
    {
        scroll.Moved -= OnScrollMove;
        scroll.DragBegan -= LockAutoScrolling;
        scroll.DragEnded -= UnlockAutoScrolling;
    }

    private void OnScrollMove(Vector2 position)
    {
        if (_isLocked || _isAutoMove || MathF.Abs(scroll.Velocity.X) >= VelocityThreshold)
            return;
        scroll.StopMoving();
        ScrollTo(_indexCurrent);
    }
}
