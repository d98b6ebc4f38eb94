namespace Protocol.Lobby;

[Request(NetworkCodes.Master.CollectionInfo)]
public sealed record AskForCollection;

[Answer(NetworkCodes.Master.CollectionInfo)]
public sealed record CollectionList([Key(1)] IReadOnlyList<CollectionEntry> Items);

/// <summary>A die or a cup that players can collect.</summary>
/// <param name="Name">A text's key.</param>
/// <param name="RarityType">Its rank among rarities; see the client's list.</param>
/// <param name="Category">0 for cups, 1 for dice.</param>
/// <param name="RewardAmount">What finding its last part brings.</param>
/// <param name="IsRecent">The player hasn't looked at it yet.</param>
public sealed record CollectionEntry(
    int Id,
    string Name,
    int RarityType,
    int Category,
    string Preview,
    string Model,
    int Parts,
    int PartsOwned,
    bool IsSelected,
    RewardType RewardType,
    int RewardAmount,
    bool IsRecent,
    [Key(13)] string Rarity);

/// <summary>The player wants to throw with this die, or from this cup.</summary>
[Request(NetworkCodes.Master.EnableCollectionItem)]
public sealed record PickCollectionItem(int Id);

/// <param name="Id">Of the one he throws with now.</param>
[Answer(NetworkCodes.Master.EnableCollectionItem)]
public sealed record CollectionItemPicked(bool IsAccepted, int Id = 0);

/// <summary>The player has looked at an item that was new.</summary>
[Request(NetworkCodes.Master.MarkAsSeenCollectionItem)]
public sealed record CollectionItemSeen(int Id);
