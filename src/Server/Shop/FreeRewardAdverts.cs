using Protocol;
using Server.Accounts;
using Server.Loop;
using Server.Rewards;
using Server.Settings;

namespace Server.Shop;

/// <summary>The free rewards, one after the other. After the last one they rest for a day.</summary>
internal sealed class FreeRewardAdverts(ServerSettings settings, Treasury treasury, ServerLoop loop) : IAdvertReward
{
    private static readonly TimeSpan _renewal = TimeSpan.FromDays(1);

    public string Placement => AdPlacementCodes.FREE_REWARDS;

    public Account? Give(Account player, string detail)
    {
        if (player.FreeRewardsAt > loop.Today)
            return null;
        var rewards = settings.Chests.FreeRewards.Rewards;
        var step = player.FreeRewardsAt is null && player.FreeRewardStep < rewards.Count ? player.FreeRewardStep : 0;
        return treasury.Book(player, rewards[step]).Account with
        {
            FreeRewardStep = step + 1,
            FreeRewardsAt = step + 1 == rewards.Count ? loop.Today + _renewal : null,
        };
    }
}
