namespace Components.Lobby;

/// <summary>The canvases that make room when the settings come in from the side. Every screen of the lobby lends its canvas; popups stay in the middle.</summary>
public sealed class SettingsPanelDependencies(View camera)
{
    private readonly List<Canvas> _worldCameraCanvases = [];

    public View Camera => camera;

    /// <summary>The bars' canvas, on which the panel stands.</summary>
    public Node? SettingsRootTransform { get; private set; }

    /// <summary>As wide as the view must move.</summary>
    public Node? SettingsPanelTransform { get; set; }

    public IReadOnlyList<Canvas> WorldCameraCanvases => _worldCameraCanvases;

    public void RegisterCanvas(Canvas canvas)
    {
        if (canvas.Node.Parent?.Name == SceneNames.Lobby_Bars)
            SettingsRootTransform = canvas.Node;
        _worldCameraCanvases.Add(canvas);
    }

    public void RemoveCanvas(Canvas canvas) => _worldCameraCanvases.Remove(canvas);
}

/// <summary>Lends a scene's canvas while the scene is loaded.</summary>
public sealed class CanvasRegisteringComponent(Canvas canvas, SettingsPanelDependencies dependencies) : IInitialize, IDisposable
{
    public void Initialize() => dependencies.RegisterCanvas(canvas);
    public void Dispose() => dependencies.RemoveCanvas(canvas);
}

public sealed class CameraMoverDependenciesInstaller : Installer
{
    public override void Install(Bindings bind) => bind.Single<SettingsPanelDependencies>();
}
