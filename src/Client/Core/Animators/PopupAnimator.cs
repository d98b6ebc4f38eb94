namespace Core;

public interface IPopupAnimator
{
    void AnimateShowing();
    void AnimateHiding();

    /// <summary>Hidden, at once.</summary>
    void Reset();
}

/// <summary>Slides a popup between its two places. Turned about on the way, it slides back from where it is.</summary>
public sealed class PopupAnimator(Canvas canvas, Node transform, PopupAnimator.Settings settings) : IPopupAnimator
{
    private Tween? _activeTween;

    /// <param name="DefaultPosition">Anchored place when hidden.</param>
    /// <param name="ShowAnimationDuration">Seconds, for either way.</param>
    public sealed record Settings(Vector2 DefaultPosition, Vector2 ShowPosition, float ShowAnimationDuration);

    public void AnimateShowing()
    {
        canvas.Shown = true;
        Slide(settings.ShowPosition);
    }

    public void AnimateHiding() => Slide(settings.DefaultPosition).Ended(() => canvas.Shown = false);

    public void Reset()
    {
        _activeTween?.Stop();
        canvas.Shown = false;
        transform.Anchored = settings.DefaultPosition;
    }

    private Tween Slide(Vector2 to)
    {
        _activeTween?.Stop();
        return _activeTween = transform.MoveTo(to, settings.ShowAnimationDuration);
    }
}
