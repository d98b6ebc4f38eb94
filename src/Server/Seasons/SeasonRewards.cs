using Protocol;
using Server.Accounts;
using Server.Rewards;

namespace Server.Seasons;

/// <summary>Hands out the rewards of the season pass, each once.</summary>
internal sealed class SeasonRewards(SeasonTrack track, Treasury treasury)
{
    /// <param name="isDoubled">Chips and power dice of the free track can be had twice; it is refused for all else.</param>
    /// <returns>The player with his reward, or null when it isn't his to take.</returns>
    public Account? Collect(Account player, int id, bool isDoubled)
    {
        if (track.Open(player).FirstOrDefault(one => one.Reward.Id == id) is not { Reward: { } reward } found || (isDoubled && !CanDouble(found)))
            return null;
        var given = new Reward(reward.Type, reward.Name, isDoubled ? 2 * reward.Value : reward.Value);
        return treasury.Give(player with { Season = player.Season with { Claimed = [.. player.Season.Claimed, id] } }, given);
    }

    /// <summary>As the elite pass has it: what can be doubled is.</summary>
    public Account? CollectElite(Account player, int id) => Collect(player, id, isDoubled: true) ?? Collect(player, id, isDoubled: false);

    private static bool CanDouble((SeasonReward Reward, bool IsFree) one) => one is { IsFree: true, Reward.Type: RewardType.Chips or RewardType.PowerDice };
}
