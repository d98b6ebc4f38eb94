namespace Components.AdsManagement;

/// <summary>The sheet in place of an advert, for whoever waits until it is closed.</summary>
public sealed class AdvertSheet(SceneTransitionController scenes)
{
    private readonly ScopedCompletionSource<bool> _closed = new();

    public event Action? BackPressed;

    public AdvertKind Kind { get; private set; }

    /// <summary>Ends when the player closes it, which he can after a moment.</summary>
    /// <returns>False when something else took it from the screen.</returns>
    public async Task<bool> Show(AdvertKind kind)
    {
        Kind = kind;
        _closed.Initialize();
        scenes.LoadAndActivate(SceneNames.AdvertSheet);
        try
        {
            return await _closed.Task;
        }
        finally
        {
            scenes.Deactivate(SceneNames.AdvertSheet, false);
        }
    }

    /// <summary>The back key. What lies below the sheet doesn't hear it.</summary>
    public void PressBack(HardwareBackPressSignal press)
    {
        if (!scenes.IsInSight(SceneNames.AdvertSheet))
            return;
        press.DidHandle = true;
        BackPressed?.Invoke();
    }

    public void Close() => _closed.TrySetResult(true);
    public void Interrupt() => _closed.TrySetResult(false);
}
