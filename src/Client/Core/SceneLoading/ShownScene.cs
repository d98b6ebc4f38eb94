namespace Core;

/// <summary>A scene that is shown and hidden when others ask for it. It is hidden at first.</summary>
public abstract class ShownScene : Scene
{
    private ISceneActivity _activity = null!;

    /// <summary>Called in Build: how the scene comes and goes. The activity sits on the root.</summary>
    protected void ShownBy(ISceneActivity activity)
    {
        _activity = activity;
        Root.Add(new DefaultSceneActiveState(activity));
    }

    /// <summary>Lets the scene answer when it is asked to show or hide itself. One that binds more calls this first.</summary>
    protected override void Install(Bindings bind) => bind.Install(new SceneSetupInstaller(_activity));
}
