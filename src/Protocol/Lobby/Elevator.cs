namespace Protocol.Lobby;

[Request(NetworkCodes.Master.EventElevatorInfo)]
public sealed record AskForElevator;

/// <summary>The lift full of prizes.</summary>
/// <param name="Floors">What waits on each, the lowest first.</param>
/// <param name="Level">Floors that the player has reached; 0 on the ground.</param>
/// <param name="ProductId">Buys all floors at once.</param>
/// <param name="AdvertIn">Seconds until the lift goes up again.</param>
[Answer(NetworkCodes.Master.EventElevatorInfo)]
public sealed record ElevatorState(IReadOnlyList<ElevatorFloor> Floors, [AnyWidth] int Level, string ProductId, [AnyWidth] int AdvertIn);

/// <param name="Name">A chest's is that of its picture.</param>
public sealed record ElevatorFloor(RewardType Type, string Name, [AnyWidth] int Value);

/// <summary>The player has watched an advert in the lift, and has come so far.</summary>
[Event(NetworkCodes.Master.EventElevatorAdLevelReward)]
public sealed record ElevatorClimbed([AnyWidth] int Level, [AnyWidth] int AdvertIn);
