namespace Components.Shop;

/// <summary>The sheet in place of a store's own.</summary>
public sealed class PurchaseSheet(SceneTransitionController scenes) : AnsweredSheet(scenes, SceneNames.PurchaseSheet)
{
    public StoreItem? Item { get; private set; }

    /// <returns>Whether he buys.</returns>
    public Task<bool> Ask(StoreItem item)
    {
        Item = item;
        return Ask();
    }
}
