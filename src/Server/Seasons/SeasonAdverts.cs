using System.Globalization;
using Protocol;
using Server.Accounts;
using Server.Loop;
using Server.Settings;
using Server.Shop;

namespace Server.Seasons;

/// <summary>An advert brings points for the next level, a few times a day.</summary>
internal sealed class SeasonPointsAdvert(ServerSettings settings, SeasonTrack track, ServerLoop loop) : IAdvertReward
{
    public string Placement => AdPlacementCodes.BP_SPEED_UP;

    public static bool IsOn(Account player, SeasonTrack track, DateTimeOffset today) =>
        !player.Season.IsOver && !(player.Season.AdvertAt > today) && track.IsOpenTo(player) && track.LevelOf(player).Needed > 0;

    public Account? Give(Account player, string detail)
    {
        if (!IsOn(player, track, loop.Today))
            return null;
        var next = track.TurnOf(player).Rows[track.LevelOf(player).Level];
        return player with { Season = player.Season.With(next.AdvertPoints) with { AdvertAt = loop.Today.AddHours(settings.Season.SeasonRules.AdvertHours) } };
    }
}

/// <summary>An advert doubles chips or power dice of the free track. They are collected with it.</summary>
internal sealed class DoubleRewardAdvert(SeasonRewards rewards) : IAdvertReward
{
    public string Placement => AdPlacementCodes.BP_REWARD_X2;

    public Account? Give(Account player, string detail) =>
        int.TryParse(detail, NumberStyles.None, CultureInfo.InvariantCulture, out var id) ? rewards.Collect(player, id, isDoubled: true) : null;
}
