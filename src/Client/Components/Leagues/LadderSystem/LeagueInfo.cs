using Components.Lobby;
using Protocol.Lobby;

namespace Components.Common;

public sealed class LeagueInfo(IPlayerGlobalData player, LadderSystem ladder) : IHearsPlayerInfo
{
    public void Hear(PlayerInfo info, bool isAnotherPlayer)
    {
        var (league, stars, rank) = ladder.GetStanding(info.LadderProgress);
        (player.LeagueId, player.Rank, player.Stars) = (league.Id, rank, stars);
        ladder.ResetMaxLeague();
        ladder.TryUpdateMaxLeague(ladder.GetLeagueByProgress(info.BestLadderProgress).Id);
    }
}

public sealed class LeagueSeasonInfo(LadderSystem ladder) : IHearsPlayerInfo
{
    public void Hear(PlayerInfo info, bool isAnotherPlayer) => ladder.TimeLeft = info.TimeToLadderEnd;
}
