using Protocol.Lobby;

namespace Components.Events.WelcomeChallenge;

/// <summary>The stage of the new player's challenge: so many duels for one die or cup.</summary>
public sealed class WelcomeChallengeModel : IWelcomeChallengeModel
{
    private readonly Live<bool> _active = new();
    private readonly Subject<Unit> _updated = new();

    /// <summary>The challenge is running.</summary>
    public bool Active { get => _active.Value; set => _active.Value = value; }
    public ILive<bool> ActiveReactive => _active;

    /// <summary>Tells one stage from another; made of what it asks and gives.</summary>
    public int Id { get; set; }
    public int CurrentMatches { get; set; }
    public int RequiredMatches { get; set; }

    /// <summary>As many as the player has seen on a result.</summary>
    public int CachedMatches { get; set; }
    public Reward? Reward { get; set; }

    /// <summary>Its own number in the collection.</summary>
    public int RewardId { get; set; }

    /// <summary>There is a stage to play or to collect.</summary>
    public bool HasNextStage { get; set; }
    public bool IsRewardAvailable => CurrentMatches >= RequiredMatches;

    public Observable<Unit> Updated => _updated;

    public void OnUpdated() => _updated.OnNext(Unit.Default);

    public void ApplyState(WelcomeChallengeModel state)
    {
        Active = state.Active;
        (Id, Reward, RewardId, HasNextStage) = (state.Id, state.Reward, state.RewardId, state.HasNextStage);
        (CurrentMatches, RequiredMatches, CachedMatches) = (state.CurrentMatches, state.RequiredMatches, state.CachedMatches);
    }
}
