using Server.Matches;

namespace Server.Accounts;

/// <summary>How far a player is in the timed events. Each of them has a record of its own here.</summary>
public sealed record EventProgress
{
    public ChallengeProgress WelcomeChallenge { get; init; } = new();

    /// <summary>Won or lost, every duel counts that was played to its end.</summary>
    public EventProgress WithDuel(MatchResult duel) =>
        duel.HasLeft ? this : this with { WelcomeChallenge = WelcomeChallenge with { Played = WelcomeChallenge.Played + 1 } };
}

/// <param name="Stage">From 0.</param>
/// <param name="Played">Duels that count for this stage.</param>
public sealed record ChallengeProgress(int Stage = 0, int Played = 0);
