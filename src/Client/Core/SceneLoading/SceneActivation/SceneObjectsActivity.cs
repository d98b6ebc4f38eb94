namespace Core;

/// <summary>Makes nodes active and inactive, so that hidden ones neither run nor cost anything.</summary>
public class SceneObjectsActivity(params Node[] activityTargets) : SceneActivity
{
    public override void SetActivity(bool value, Action? onComplete = null, bool immediately = false)
    {
        foreach (var node in activityTargets)
            node.Active = value;
        ReportAtOnce(onComplete);
    }
}
