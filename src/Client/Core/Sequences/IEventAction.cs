namespace Core;

/// <summary>The order in which popups show themselves in the lobby.</summary>
public enum LobbyTurn
{
    DamagedAccount,
    WaitingMatch,
    MissedMatch,
    FollowedInvitation,
    LevelUp,
    InvitationReward,
    TournamentReward,
    LeagueReward,
    FeaturedOffer,

    /// <summary>Asked for by another feature.</summary>
    WelcomeChallengeByTrigger,
    WelcomeChallenge,
    RateUs,
    BattlePass,
    Tutorials,
}

/// <summary>
/// A popup that shows itself when the lobby has time for it. Its feature binds it in the root, under this type; the lobby
/// finds it and gives it its turn.
/// </summary>
public interface IEventAction
{
    LobbyTurn Turn { get; }
    bool IsReady();
    Task WaitUntilReady(CancellationToken token);
    Task Execute(CancellationToken token);
}
