using Protocol;
using Rules;
using Server.Settings;

namespace Server.Matches.Results;

/// <summary>Duels: the pot for the winner, and for both experience, stars, season points and a chest by score.</summary>
internal sealed class DuelResults(Contest contest, ServerSettings settings) : IResults
{
    private readonly DuelTable _table = settings.Tables.Duel.Tables.First(table => table.Bet == contest.Stake.Amount);

    public (MatchResult Result, Table Shown) Of(PlayerEnding ending)
    {
        var isPractice = _table.Bet == 0;
        var common = MatchResults.Common(ending, contest) with { OpponentMark = Mark(ending) };
        var result = isPractice ? common : common with
        {
            Chips = ending.IsWon ? contest.Bank : CashBack(ending.Account),
            Stars = ending is { IsWon: true, IsBarelyBegun: true } ? 0 : Math.Max(Stars(ending), -ending.Account.Stars),
        };
        if (!isPractice && !ending.HasLeft && !ending.IsBarelyBegun)
        {
            var share = ending.IsWon ? settings.Matches.XpShare.DuelWin : settings.Matches.XpShare.DuelLoss;
            result = result with
            {
                Experience = (int)(_table.Bet * share),
                SeasonPoints = SeasonPoints(ending),
                Chest = Chest(ending),
            };
        }

        return (result, MatchResults.Shown(result, ending, contest));
    }

    /// <summary>The ladder stars that the table's card promised.</summary>
    private int Stars(PlayerEnding ending)
    {
        var account = ending.Account;
        var league = settings.Leagues.Of(account.Stars);
        return ending.IsWon
            ? LeagueStars.Of(_table.DeltaStarsWin, league.StarsOnWin, league.WinType, account.LastGameIsLost, Perk(account, VipConst.Star) is not null)
            : LeagueStars.Of(_table.DeltaStarsLose, league.StarsOnLose, league.LoseType, account.LastGameIsLost);
    }

    private int CashBack(MatchAccount account) =>
        (int)((long)_table.Bet * (Perk(account, VipConst.Cashback)?.Value ?? 0) / 100);

    private int SeasonPoints(PlayerEnding ending) =>
        !settings.Features.IsOpen(FeatureType.BattlePass, ending.Account.Level) ? 0
        : ending.IsWon ? _table.DobrixPointsWin
        : _table.DobrixPointsLose;

    private string? Chest(PlayerEnding ending) =>
        ending.Account.HasRoomForChest ? _table.Chests.LastOrDefault(tier => tier.Points <= ending.Card.Total)?.Chest : null;

    private int Mark(PlayerEnding ending)
    {
        var rules = settings.Opponents.Mark;
        return ending.HasMetComputer
            ? Math.Clamp(ending.Account.OpponentMark + (ending.IsWon ? rules.Win : rules.Loss), 0, 100)
            : ending.Account.OpponentMark;
    }

    private VipPerk? Perk(MatchAccount account, string key) => settings.Vip.PerkAt(account.VipLevel, key);
}
