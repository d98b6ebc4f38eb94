namespace Core;

/// <summary>What is there before everything else, until the login screen is.</summary>
[Scene(Boot)]
public sealed class BootScene : Scene
{
    public const string Boot = "Boot";

    protected override void Build(Node root) => root.Add<RootLoader>();
}

public sealed class RootLoader : Component, IUpdate
{
    private Scenes _scenes = null!;

    [Inject]
    public void Construct(Scenes scenes) => _scenes = scenes;

    public void Update()
    {
        if (_scenes.IsLoaded(SceneNames.LoginScreen))
            _scenes.Unload(BootScene.Boot).Detach();
    }

    protected override void Start() => _scenes.Load(SceneNames.Root).Detach();
}
