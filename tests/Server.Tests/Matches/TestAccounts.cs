using Protocol;
using Server.Matches;
using Server.Settings;

namespace Server.Tests.Matches;

/// <summary>Accounts in memory that watch over their money: a stake is taken once, a result is booked once.</summary>
internal sealed class TestAccounts : IMatchAccounts
{
    public const int Chips = 1_000_000;

    private readonly Dictionary<int, MatchAccount> _accounts = [];
    private readonly Dictionary<string, OpenMatch> _open = [];

    public List<OpenMatch> Opened { get; } = [];

    public List<MatchResult> Booked { get; } = [];

    public int StillOpen => _open.Count;

    /// <summary>Nothing can be written down any more.</summary>
    public bool IsFull { get; set; }

    public MatchAccount Read(int accountId) => _accounts.GetValueOrDefault(accountId) ?? new MatchAccount
    {
        Chips = Chips,
        PowerDice = 5,
        Level = 100,
        Stars = 5,
        VipLevel = 0,
        LastGameIsLost = false,
        HasRoomForChest = true,
        OpponentMark = 20,
    };

    public void Change(int accountId, Func<MatchAccount, MatchAccount> change) =>
        _accounts[accountId] = change(Read(accountId));

    public IReadOnlyList<int> Open(OpenMatch match)
    {
        if (IsFull)
            throw new IOException("The disk is full.");
        var poor = match.Accounts.Where(id => Read(id).Chips < match.Stake.Amount).ToList();
        if (poor.Count > 0)
            return poor;
        Assert.DoesNotContain(_open.Values, open => open.Accounts.Intersect(match.Accounts).Any());
        foreach (var id in match.Accounts)
            Pay(id, match.Stake.Currency, -match.Stake.Amount);
        _open.Add(match.Id, match);
        Opened.Add(match);
        return [];
    }

    public bool TakePowerDie(int accountId)
    {
        Assert.True(Read(accountId).PowerDice > 0);
        Pay(accountId, RewardType.PowerDice, -1);
        return true;
    }

    public void Close(string matchId, IReadOnlyList<MatchResult> results)
    {
        if (IsFull)
            throw new IOException("The disk is full.");
        Assert.True(_open.Remove(matchId, out var match));
        Assert.Equal(match.Accounts.Order(), results.Select(result => result.AccountId).Order());
        foreach (var result in results)
        {
            Booked.Add(result);
            Pay(result.AccountId, RewardType.Chips, result.Chips);
            Change(result.AccountId, account => account with
            {
                Stars = account.Stars + result.Stars,
                LastGameIsLost = !result.IsWon,
                OpponentMark = result.OpponentMark,
            });
        }
    }

    private void Pay(int accountId, RewardType currency, int amount) => Change(accountId, account =>
        currency == RewardType.PowerDice
            ? account with { PowerDice = account.PowerDice + amount }
            : account with { Chips = account.Chips + amount });
}
