namespace Components.AdsManagement;

/// <summary>The sheet in place of an advert, for whoever waits until it is closed.</summary>
public sealed class AdvertSheet(SceneTransitionController scenes, Clock clock)
{
    private readonly ScopedCompletionSource<bool> _closed = new();

    public event Action? BackPressed;

    public AdvertKind Kind { get; private set; }

    public bool IsShown => scenes.Stays(SceneNames.AdvertSheet);

    /// <summary>Ends when the player has closed it, which he can after a moment.</summary>
    /// <returns>False when something else took it from the screen.</returns>
    public async Task<bool> Show(AdvertKind kind)
    {
        Kind = kind;
        _closed.Initialize();
        scenes.LoadAndActivate(SceneNames.AdvertSheet);
        bool isWatched;
        try
        {
            isWatched = await _closed.Task;
        }
        finally
        {
            scenes.Deactivate(SceneNames.AdvertSheet, false);
        }
        // A popup that tells of the reward takes a picture of the screen, and the sheet is no part of it.
        await clock.Until(() => !scenes.IsInSight(SceneNames.AdvertSheet));
        return isWatched;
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
