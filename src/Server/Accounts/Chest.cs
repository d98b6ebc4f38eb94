namespace Server.Accounts;

/// <summary>A chest in one of the player's slots.</summary>
/// <param name="Slot">0 to 3.</param>
/// <param name="Id">Unique among the chests this player ever had.</param>
/// <param name="UnlockSeconds">How long it takes once it was started.</param>
/// <param name="ReadyAt">Null until it was started.</param>
public sealed record Chest(int Slot, int Id, string Kind, int UnlockSeconds, DateTimeOffset? ReadyAt)
{
    /// <summary>How long it would still have to wait; all of its time before it was started.</summary>
    public TimeSpan Left(DateTimeOffset today) => ReadyAt is not { } ready ? TimeSpan.FromSeconds(UnlockSeconds) : ready > today ? ready - today : TimeSpan.Zero;
}
