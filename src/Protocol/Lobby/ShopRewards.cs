namespace Protocol.Lobby;

/// <summary>What the player was given outside a match, where no screen of its own has shown it.</summary>
/// <param name="Items">What is his now.</param>
/// <param name="PaidOut">What he got in place of things that he had already.</param>
[Event(NetworkCodes.Master.ShopRewards)]
public sealed record ShopRewards(bool IsSuccessful, IReadOnlyList<PurchasedItem> Items, IReadOnlyList<CollectedItem> PaidOut);

/// <param name="Name">A text's key.</param>
/// <param name="Preview">A picture's name; of a phrase its text's key.</param>
public sealed record PurchasedItem(string Name, string Preview, int Amount, RewardType RewardType);

/// <param name="Preview">A picture's name.</param>
public sealed record CollectedItem(string Preview, RewardType RewardType, int RewardAmount);
