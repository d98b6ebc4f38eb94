namespace Server.Accounts;

public sealed partial record EventProgress
{
    public ElevatorProgress Elevator { get; init; } = new();
}

/// <param name="Run">The run in which the player has ridden.</param>
/// <param name="Level">Floors reached.</param>
/// <param name="AdvertAt">When the lift goes up again; null for now.</param>
/// <param name="Chest">The kind of a chest that he has reached and that opens when the ride is over.</param>
/// <param name="ChestAt">When that is.</param>
public sealed record ElevatorProgress(int Run = 0, int Level = 0, DateTimeOffset? AdvertAt = null, string? Chest = null, DateTimeOffset? ChestAt = null);
