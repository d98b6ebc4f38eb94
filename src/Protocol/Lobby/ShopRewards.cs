namespace Protocol.Lobby;

/// <summary>What the player has been given outside a match, for the popup that shows it.</summary>
/// <param name="IsGranted">One without a grant isn't shown.</param>
/// <param name="Collected">What was paid for things that he had already.</param>
/// <param name="IsFromEvents">It was left in timed events that are over.</param>
[Event(NetworkCodes.Master.ShopRewards)]
public sealed record ShopRewards(bool IsGranted, IReadOnlyList<PurchasedItem> Purchased, IReadOnlyList<CollectedItem> Collected, bool IsFromEvents = false);

/// <param name="Name">A text's key.</param>
/// <param name="Preview">A picture's name; for a phrase the key of its text.</param>
public sealed record PurchasedItem(string Name, string Preview, int Amount, RewardType RewardType);

/// <param name="Preview">The picture of what he had already.</param>
public sealed record CollectedItem(string Preview, RewardType RewardType, int RewardAmount);
