namespace Server.Accounts;

/// <summary>How far a player is in the timed events. Each event adds a record of its own in a further part of this one.</summary>
public sealed partial record EventProgress
{
    public ChallengeProgress WelcomeChallenge { get; init; } = new();
}

/// <param name="Stage">From 0.</param>
/// <param name="Played">Duels that count for this stage.</param>
public sealed record ChallengeProgress(int Stage = 0, int Played = 0);
