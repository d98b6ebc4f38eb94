using Protocol;
using Server.Settings;

namespace Server.Matches.Results;

/// <summary>Risk tables: the prize for reaching the goal, and experience.</summary>
internal sealed class RiskResults(Contest contest, MatchSettings.ExperienceShare experience) : IResults
{
    public (MatchResult Result, Table Shown) Of(PlayerEnding ending)
    {
        var share = ending.IsWon ? experience.RiskWin : ending.HasLeft ? 0 : experience.RiskLoss;
        var result = MatchResults.Common(ending, contest) with
        {
            Chips = ending.IsWon ? contest.Bank : 0,
            Experience = (int)(contest.Stake.Amount * share),
        };
        return (result, MatchResults.Shown(result, ending, contest));
    }
}
