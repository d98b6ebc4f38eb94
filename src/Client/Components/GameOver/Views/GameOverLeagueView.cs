namespace Components.GameOver;

/// <summary>The league and the rank of a player who doesn't move on the ladder.</summary>
public sealed class GameOverLeagueView(AvatarFrame frame) : Component
{
    private ILeagueViewConfigsProvider _leagueConfigProvider = null!;

    [Inject]
    public void Construct(ILeagueViewConfigsProvider leagueConfigProvider) => _leagueConfigProvider = leagueConfigProvider;

    public void SetLeague(int leagueId) => frame.League = _leagueConfigProvider.GetConfig(leagueId)?.Frame;

    public void SetRank(int rank) => frame.RankNumber = rank;
}
