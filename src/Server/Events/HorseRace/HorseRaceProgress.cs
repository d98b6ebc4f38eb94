namespace Server.Accounts;

public sealed partial record EventProgress
{
    public HorseRaceProgress HorseRace { get; init; } = new();
}

/// <param name="Race">Its number, which no other race of the player has.</param>
/// <param name="Run">The event's run to which it belongs.</param>
/// <param name="Steps">Of each lane; the player's is the first. Null before the start.</param>
/// <param name="Arrived">The lanes that have reached the finish line, the winner first.</param>
/// <param name="HasMoved">The player's horse made a step with his last duel.</param>
public sealed record HorseRaceProgress(int Race = 0, int Run = 0, IReadOnlyList<int>? Steps = null, IReadOnlyList<int>? Arrived = null, bool HasMoved = false);
