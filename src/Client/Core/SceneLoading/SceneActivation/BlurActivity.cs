namespace Core;

/// <summary>Puts the blurred screen behind a popup that appears by itself.</summary>
public sealed class BlurActivity(BlurredBackground blurBack) : ISceneActivity
{
    public void SetActivity(bool value, Action? onComplete = null, bool immediately = false)
    {
        blurBack.Switch(value, immediately);
        onComplete?.Invoke();
    }
}
