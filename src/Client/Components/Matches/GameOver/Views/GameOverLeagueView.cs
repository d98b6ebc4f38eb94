namespace Components.GameOver;

/// <summary>The league and the rank of a player who doesn't move on the ladder.</summary>
public sealed class GameOverLeagueView(AvatarFrame frame) : Component
{
    private ILeagueViewConfigsProvider _leagues = null!;

    [Inject]
    public void Construct(ILeagueViewConfigsProvider leagues) => _leagues = leagues;

    public void SetLeague(int leagueId) => frame.League = _leagues.GetConfig(leagueId)?.Frame;

    public void SetRank(int rank) => frame.RankNumber = rank;
}
