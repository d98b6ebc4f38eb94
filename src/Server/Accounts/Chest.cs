namespace Server.Accounts;

/// <summary>A chest in one of the player's slots.</summary>
/// <param name="Slot">0 to 3.</param>
/// <param name="Id">Unique among the chests this player ever had.</param>
/// <param name="UnlockSeconds">How long it takes once it was started.</param>
/// <param name="ReadyAt">Null until it was started.</param>
public sealed record Chest(int Slot, int Id, string Kind, int UnlockSeconds, DateTimeOffset? ReadyAt);
