namespace Components.Lobby;

/// <summary>Slides the lobby aside to let the settings in, and back. Turned about on the way, it goes on from where it is.</summary>
public sealed class SettingsPanelCameraMover(SettingsPanelDependencies dependencies, Settings settings, GradualSpriteChanger spriteChanger)
{
    private const double MovementDuration = 0.4;

    private bool _settingsClosed = true;
    private Tween? _movement;

    public void MoveCameraToSettings()
    {
        if (!_settingsClosed)
            return;
        Begin(isOpening: true);
        SetOpen(true);
        Move(Width);
    }

    public void MoveCameraBack()
    {
        if (_settingsClosed)
            return;
        Begin(isOpening: false);
        Move(0).Ended(() => SetOpen(false));
    }

    private float Width => dependencies.SettingsRootTransform!.Scale.X * dependencies.SettingsPanelTransform!.Size.X;

    private void Begin(bool isOpening)
    {
        _settingsClosed = !isOpening;
        settings.BackInteractable.Value = isOpening;
        _movement?.Stop();
    }

    private Tween Move(float to)
    {
        var camera = dependencies.Camera;
        return _movement = Tweening.Of(dependencies.SettingsPanelTransform, () => camera.X, x =>
        {
            camera.X = x;
            spriteChanger.SetValue(1 - x / Width);
        }, to, MovementDuration);
    }

    private void SetOpen(bool open)
    {
        dependencies.SettingsPanelTransform!.Active = open;
        foreach (var canvas in dependencies.WorldCameraCanvases)
            canvas.FollowsView = open;
    }
}
