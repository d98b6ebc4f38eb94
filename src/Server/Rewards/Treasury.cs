using Protocol.Lobby;
using Server.Accounts;
using Server.Loop;
using Server.Matches;
using Server.Settings;

namespace Server.Rewards;

/// <summary>
/// Books whatever a player can be given into his account. Everything that hands out rewards does it here, inside the
/// change that also notes what they were for: <c>accounts.Change(id, player => treasury.Give(player with { ... }, rewards))</c>.
/// </summary>
public sealed class Treasury(ServerSettings settings, IChance chance, ServerLoop loop)
{
    /// <summary>Gives rewards and lets the player see them in a popup, as soon as he is in the lobby.</summary>
    public Account Give(Account account, params IEnumerable<Reward> rewards)
    {
        var grant = Book(account, rewards);
        return grant.Items.Count + grant.PaidOut.Count == 0
            ? grant.Account
            : grant.Account with { Untold = [.. grant.Account.Untold, new ShopRewards(true, grant.Items, grant.PaidOut)] };
    }

    /// <summary>Lets the player see in one popup what he was given in several parts.</summary>
    /// <param name="from">The first of them among what he hasn't been told of.</param>
    public static Account Join(Account account, int from)
    {
        if (account.Untold.Count - from < 2)
            return account;
        var parts = account.Untold.Skip(from).ToList();
        var purchased = parts.SelectMany(part => part.Purchased).GroupBy(item => item with { Amount = 0 })
            .Select(same => same.Key with { Amount = same.Aggregate(0, (sum, item) => Account.Sum(sum, item.Amount)) });
        return account with { Untold = [.. account.Untold.Take(from), new ShopRewards(true, [.. purchased], [.. parts.SelectMany(part => part.Collected)])] };
    }

    /// <summary>Gives rewards that a screen of their own shows.</summary>
    public Grant Book(Account account, params IEnumerable<Reward> rewards)
    {
        var booking = new Booking(account, settings, chance, loop.Today);
        foreach (var reward in rewards)
            booking.Add(reward);
        return booking.Done();
    }

    /// <summary>Adds parts of random items of a rarity that the player hasn't whole yet, as a chest does.</summary>
    public (Account Account, IReadOnlyList<FoundParts> Found) FindParts(Account account, string rarity, int count)
    {
        var booking = new Booking(account, settings, chance, loop.Today);
        var found = booking.FindParts(rarity, count, _ => true);
        return (booking.Done().Account, found);
    }
}
