namespace Core;

/// <summary>Puts a scene into its first state before anybody can see it.</summary>
public sealed class DefaultSceneActiveState(ISceneActivity activity, bool activeByDefault = false) : Component
{
    protected override void Wake() => activity.SetActivity(activeByDefault, immediately: true);
}
