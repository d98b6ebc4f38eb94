namespace Components.GameOver;

/// <summary>A part of the result that fades in when its turn comes.</summary>
public abstract class FadingView : Component
{
    private Group _canvasGroup = null!;
    private Tween? _fade;

    /// <param name="time">Without one it changes at once.</param>
    public void Show(bool show, float time, Action? onComplete = null)
    {
        _fade?.Stop();
        _canvasGroup.Alpha = show == time > 0 ? 0 : 1;
        _fade = time > 0 ? _canvasGroup.FadeTo(show ? 1 : 0, time).Ended(() => onComplete?.Invoke()) : null;
    }

    public void HurryUp() => _fade?.Stop(StopAt.End);

    protected override void Joined() => _canvasGroup = Node.Add<Group>();
}
