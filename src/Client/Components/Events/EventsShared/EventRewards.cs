using Components.ShopRewards;

namespace Components.Events;

/// <summary>
/// What the player is given while an event's screen is open: the screen holds it back until it has shown how he came by it.
/// Whatever is still there when the screen closes shows itself then, so nothing is lost.
/// </summary>
public sealed class EventRewards(
    UnifiedRewardsResponsesStackModel stack, EnsureSceneIsLoadedAndReadyCommand ensureLoaded, IResourceProvider<IUnifiedRewardsPopupSequence> popup, Clock clock)
{
    private const double Patience = 10;

    /// <summary>Nothing shows itself until this is disposed.</summary>
    public IDisposable Hold()
    {
        stack.AutoShowSuppressed = true;
        return Disposable.Create(() => stack.AutoShowSuppressed = false);
    }

    /// <summary>Waits for what the server has just booked.</summary>
    /// <returns>False when nothing came in time. It will, later.</returns>
    public Task<bool> Come(CancellationToken token) => clock.Comes(() => !stack.IsEmpty, Patience, token);

    /// <summary>Shows all there is, one popup after the other.</summary>
    public async Task Show(CancellationToken token)
    {
        while (!stack.IsEmpty)
        {
            await ensureLoaded.Execute(SceneNames.Popup_ShopRewards, token);
            await popup.Get().Execute(token);
        }
    }
}
