namespace Components.Events.WelcomeChallenge;

/// <summary>The new player's challenge, as far as a finished duel counts for it.</summary>
public interface IWelcomeChallengeModel
{
    bool Active { get; }

    /// <summary>Duels played for the present step.</summary>
    int CurrentMatches { get; set; }
    int RequiredMatches { get; }

    /// <summary>Tells its views of a change.</summary>
    void OnUpdated();
}
