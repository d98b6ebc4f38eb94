namespace Components.Shop;

/// <summary>The sheet in place of a store's own, for whoever waits for the player's answer.</summary>
public sealed class PurchaseSheet(SceneTransitionController scenes)
{
    private readonly ScopedCompletionSource<bool> _answer = new();

    public StoreItem? Item { get; private set; }

    /// <returns>Whether he buys.</returns>
    public async Task<bool> Ask(StoreItem item)
    {
        Item = item;
        _answer.Initialize();
        scenes.LoadAndActivate(SceneNames.PurchaseSheet);
        try
        {
            return await _answer.Task;
        }
        finally
        {
            scenes.Deactivate(SceneNames.PurchaseSheet, false);
        }
    }

    /// <returns>False when nobody waits for it.</returns>
    public bool Answer(bool buys) => _answer.TrySetResult(buys);
}
