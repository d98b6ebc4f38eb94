using System.Security.Cryptography;
using Protocol.Web;
using Server.Accounts;
using Server.Loop;
using Server.Shop;

namespace Server.Web;

/// <summary>
/// Gives players what they have watched an advert for. The advert service tells of it, not the game: it gets a ticket when
/// the advert begins, which is good once, and no sooner than the advert can have been watched.
/// </summary>
internal sealed class WatchedAdverts(AccountBook accounts, IReadOnlyList<IAdvertReward> rewards, ServerLoop loop)
{
    /// <summary>A little less than the shortest advert, since the clocks of two machines differ.</summary>
    private static readonly TimeSpan _shortest = TimeSpan.FromSeconds(4.5);

    /// <param name="viewer">An <see cref="AdvertViewer"/>.</param>
    /// <returns>The ticket; null when there is nothing to be had for it.</returns>
    public string? Begin(string viewer)
    {
        if (Read(viewer) is not var (player, placement) || RewardFor(player, placement) is null)
            return null;
        var ticket = Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(16));
        accounts.Change(player.Id, now => now with { Advert = new Advert(ticket, placement, loop.Today) });
        return ticket;
    }

    /// <returns>Whether the reward is given, now or already.</returns>
    public bool Reward(WatchedAdvert watched)
    {
        if (Read(watched.Viewer) is not var (player, placement) || (watched.Player != 0 && (player = accounts.Find(watched.Player)) is null)
            || player.Advert is not { } advert || advert.Ticket != watched.Ticket || advert.Placement != placement)
            return false;
        if (advert.IsRewarded)
            return true;
        if (loop.Today - advert.Begun < _shortest || RewardFor(player, placement) is not var (reward, detail, rewarded))
            return false;
        accounts.Change(player.Id, _ => rewarded with { Advert = advert with { IsRewarded = true } });
        reward.Given(rewarded, detail);
        return true;
    }

    private (Account Player, string Placement)? Read(string viewer) =>
        AdvertViewer.Read(viewer) is var (device, placement) && Identity.IsDeviceId(device) && accounts.OnDevice(Identity.Digest(device)) is { } account
            ? (account, placement)
            : null;

    private (IAdvertReward Reward, string Detail, Account Rewarded)? RewardFor(Account player, string placement)
    {
        var known = rewards.Select(one => (Reward: one, Beginning: one.Placement.Replace("{0}", "", StringComparison.Ordinal)));
        foreach (var (reward, beginning) in known.Where(one => placement.StartsWith(one.Beginning, StringComparison.Ordinal)).OrderByDescending(one => one.Beginning.Length))
        {
            var detail = placement[beginning.Length..];
            if (reward.Give(player, detail) is { } rewarded)
                return (reward, detail, rewarded);
        }

        return null;
    }
}
