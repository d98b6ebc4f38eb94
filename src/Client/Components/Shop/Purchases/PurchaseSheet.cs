namespace Components.Shop;

/// <summary>The sheet in place of a store's own: whether the player buys.</summary>
public sealed class PurchaseSheet(SceneTransitionController scenes) : QuestionSheet<StoreItem>(scenes, SceneNames.PurchaseSheet);
