namespace Core;

/// <summary>Slides in from beyond the edge and out again.</summary>
public sealed class NotificationActivity(Canvas activityTarget, Node root) : SceneActivity
{
    private const float SlideIn = 0.4f;
    private const float SlideOut = 0.5f;

    /// <summary>Anchored place of the moving part when it is shown.</summary>
    public required Vector2 ShowPosition { get; init; }
    public required Vector2 HidePosition { get; init; }

    public override void SetActivity(bool value, Action? onComplete = null, bool immediately = false)
    {
        if (!BeginChange())
            return;
        var (from, to) = value ? (HidePosition, ShowPosition) : (ShowPosition, HidePosition);
        if (immediately)
        {
            root.Anchored = to;
            activityTarget.Shown = value;
            ReportAtOnce(onComplete);
            return;
        }
        if (value)
            activityTarget.Shown = true;
        Animate(root.MoveTo(to, value ? SlideIn : SlideOut).From(from).Ended(() =>
        {
            if (!value)
                activityTarget.Shown = false;
            onComplete?.Invoke();
        }));
    }
}
