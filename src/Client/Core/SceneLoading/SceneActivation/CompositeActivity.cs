namespace Core;

/// <summary>Several activities as one. It is done when the last of them is.</summary>
public sealed class CompositeActivity(params ISceneActivity[] activities) : Component, ISceneActivity
{
    public void SetActivity(bool value, Action? onComplete = null, bool immediately = false)
    {
        foreach (var activity in activities)
            activity.SetActivity(value, activity == activities[^1] ? onComplete : null, immediately);
    }
}
