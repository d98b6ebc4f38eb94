namespace Core;

/// <summary>Switches canvases on and off; their nodes stay active and run.</summary>
public sealed class CanvasActivity(params Canvas[] activityTargets) : SceneActivity
{
    public override void SetActivity(bool value, Action? onComplete = null, bool immediately = false)
    {
        foreach (var canvas in activityTargets)
            canvas.Shown = value;
        ReportAtOnce(onComplete);
    }
}
