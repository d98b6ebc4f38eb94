using Protocol;
using Protocol.Lobby;
using Server.Matches;

namespace Server.Accounts;

/// <content>What matches cost and bring: stakes, power dice and results.</content>
public sealed partial class AccountBook : IMatchAccounts
{
    /// <summary>How many players got back the stakes of matches that an earlier server left unfinished.</summary>
    public int ReturnedStakes { get; }

    /// <summary>For whom finished matches count, beside the account itself.</summary>
    internal IReadOnlyList<ICountsMatches> MatchCounters { get; set; } = [];

    public MatchAccount Read(int accountId)
    {
        var account = Get(accountId);
        return new MatchAccount
        {
            Chips = account.Chips,
            Avatar = account.Avatar,
            PowerDice = account.PowerDice,
            Level = account.Level,
            Stars = account.Stars,
            VipLevel = account.IsMember(_loop.Today) ? account.VipLevel : 0,
            LastGameIsLost = account.LastGameIsLost,
            HasRoomForChest = account.Chests.Count < Account.ChestSlots,
            OpponentMark = account.OpponentMark,
        };
    }

    public IReadOnlyList<int> Open(OpenMatch match)
    {
        var poor = match.Accounts.Where(id => !CanPay(Get(id), match.Stake)).ToList();
        if (poor.Count > 0)
            return poor;

        // After this match he would take the news of an earlier one for news of this.
        Together(() => _database.AddStakes(match), match.Accounts.Select(id => Add(Get(id), match.Stake with { Amount = -match.Stake.Amount }) with { MissedMatch = null }));
        return [];
    }

    public bool TakePowerDie(int accountId)
    {
        if (Get(accountId).PowerDice <= 0)
            return false;
        Change(accountId, account => account with { PowerDice = account.PowerDice - 1 });
        return true;
    }

    public void Close(string matchId, IReadOnlyList<MatchResult> results)
    {
        var booked = new List<(Account Player, MatchResult Match)>();
        _database.InOne(() =>
        {
            if (!_database.RemoveStakes(matchId))
                return;

            // A player may have deleted his account while the match went on.
            booked.AddRange(results.Where(result => Find(result.AccountId) is not null).Select(result => (Book(result), result)));
            foreach (var (player, match) in booked)
            {
                _database.Write(player);
                TournamentEntries.Add(match, _loop.Today);
            }
        });
        Tell([.. booked.Select(one => one.Player)]);
        foreach (var (player, match) in booked)
            foreach (var counter in MatchCounters)
                counter.Counted(player, match);
    }

    private static bool CanPay(Account account, Stake stake) =>
        stake.Amount <= (stake.Currency == RewardType.PowerDice ? account.PowerDice : account.Chips);

    private static Account Add(Account account, Stake stake) => stake.Currency == RewardType.PowerDice
        ? account with { PowerDice = Account.Sum(account.PowerDice, stake.Amount) }
        : account with { Chips = Account.Sum(account.Chips, stake.Amount) };

    private Account Book(MatchResult result)
    {
        var account = Get(result.AccountId);
        account = account.WithExperience(
            _raisesLevels ? _settings.Players.ExperienceToNext(account.Level) : result.Experience,
            _settings.Players);
        if (result.StakeBack is { } stake)
            account = result.IsUnseen ? GiveBack(account, stake) : Add(account, stake);
        // What became of a tournament's match is told with the tournament.
        else if (result is { IsUnseen: true, Bet: > 0 } and not { Mode: MatchMode.Tournament, HasLeft: false })
            account = account with { MissedMatch = result.IsWon ? new MatchOver(MatchEnd.Won, result.Chips) : new MatchOver(MatchEnd.Lost, result.Bet) };
        if (result.Mode == MatchMode.Duel)
            account = account with { LastGameIsLost = !result.IsWon };
        var stars = Math.Max(0, account.Stars + result.Stars);
        account = (account with
        {
            Chips = Account.Sum(account.Chips, result.Chips),
            Stars = stars,
            MostStars = Math.Max(account.MostStars, Math.Max(account.Stars, stars)),
            Season = account.Season.With(result.SeasonPoints),
            OpponentMark = result.OpponentMark,
        }).WithStatistics(result.Mode, statistics => result.StakeBack is null ? statistics.With(result) : statistics);
        // What the first duel brought opens in a moment for good, also when the next one is played before.
        if (result.Chest is { } chest)
            account = account.WithChest(chest, _settings.SecondsToUnlock(account, _settings.Chests.ChestRules.UnlockMinutes[chest] * 60));
        return MatchCounters.Aggregate(account, (now, counter) => counter.Count(now, result));
    }

    private int ReturnStakes()
    {
        var stakes = _database.Stakes();
        foreach (var match in stakes.GroupBy(stake => stake.Match))
        {
            Together(
                () => _database.RemoveStakes(match.Key),
                match.Where(stake => Find(stake.Account) is not null).Select(stake => GiveBack(Get(stake.Account), stake.Stake)));
        }

        return stakes.Count;
    }

    /// <summary>He wasn't there, and is told so; at the practice table there was nothing to lose.</summary>
    private static Account GiveBack(Account account, Stake stake) =>
        Add(account, stake) with { MissedMatch = stake.Amount > 0 ? new MatchOver(MatchEnd.CutShort) : account.MissedMatch };
}
