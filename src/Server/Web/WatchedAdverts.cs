using Protocol;
using Server.Accounts;
using Server.Loop;
using Server.Settings;

namespace Server.Web;

/// <summary>Gives players what they have watched an advert for. The advert service tells of it, not the client.</summary>
internal sealed class WatchedAdverts(AccountBook accounts, FreeRewardList freeRewards, ServerLoop loop)
{
    private const string FreeReward = "_free";

    /// <summary>Until the free rewards begin anew.</summary>
    private static readonly TimeSpan _renewal = TimeSpan.FromDays(1);

    /// <param name="viewer">The id of his device, and directly behind it the code of what he has watched the advert for.</param>
    /// <returns>Whether there was something to give.</returns>
    public bool Reward(string viewer)
    {
        var end = viewer.IndexOf('_', StringComparison.Ordinal);
        if (end < 0)
            return false;
        var device = viewer[..end].Replace("%3A", ":", StringComparison.Ordinal);
        if (!Identity.IsDeviceId(device) || accounts.OnDevice(Identity.Digest(device)) is not { } account)
            return false;
        return viewer[end..] switch
        {
            FreeReward => GiveFreeReward(account),
            _ => false,
        };
    }

    private bool GiveFreeReward(Account account)
    {
        if (account.FreeRewardsAt > loop.Today)
            return false;
        var step = account.FreeRewardsAt is null && account.FreeRewardStep < freeRewards.Rewards.Count ? account.FreeRewardStep : 0;
        var reward = freeRewards.Rewards[step];
        var isLast = step + 1 == freeRewards.Rewards.Count;
        accounts.Change(account.Id, now => now with
        {
            Chips = now.Chips + (reward.Type == RewardType.Chips ? reward.Value : 0),
            PowerDice = now.PowerDice + (reward.Type == RewardType.PowerDice ? reward.Value : 0),
            FreeRewardStep = step + 1,
            FreeRewardsAt = isLast ? loop.Today + _renewal : null,
        });
        return true;
    }
}
