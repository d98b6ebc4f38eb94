using Server.Settings;

namespace Server.Rewards;

/// <summary>Parts of one item of the collection.</summary>
/// <param name="IsDuplicate">The player has all of this rarity already, and the parts were paid out.</param>
/// <param name="Brings">What was paid for them, or what finding the last part has brought.</param>
public sealed record FoundParts(ChestSettings.Item Item, int Count, bool IsDuplicate, Reward? Brings);
