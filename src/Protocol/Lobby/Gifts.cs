namespace Protocol.Lobby;

/// <summary>What the player is given next bears this id: it comes right behind, as <see cref="ShopRewards"/> or as an opened chest.</summary>
[Event(NetworkCodes.Master.GiftComes)]
public sealed record GiftComes(string Id);

/// <summary>The player has closed what shows a gift or a chest. Until the server hears it, he is told of it again at each visit.</summary>
[Request(NetworkCodes.Master.GiftClosed)]
public sealed record GiftClosed(string Id);
