namespace Core;

/// <summary>Switches its nodes at once, over a backdrop that always fades.</summary>
public sealed class TutorialSuggestionActivity(BlurredBackground blur, params Node[] activityTargets) : SceneObjectsActivity(activityTargets)
{
    public override void SetActivity(bool value, Action? onComplete = null, bool immediately = false)
    {
        blur.Switch(value);
        base.SetActivity(value, onComplete);
    }
}
