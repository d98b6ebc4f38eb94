using Protocol;
using Protocol.Lobby;
using Server.Accounts;
using Server.Settings;

namespace Server.Seasons;

/// <summary>What the season pass holds for a player, and what of it is his.</summary>
internal sealed class SeasonTrack(ServerSettings settings)
{
    private readonly IReadOnlyList<SeasonPass> _turns = settings.Season.Turns();

    private SeasonSettings.PassRules Rules => settings.Season.SeasonRules;

    /// <summary>The season a player is in, with what he has collected.</summary>
    public SeasonPass Of(Account player)
    {
        var season = TurnOf(player);
        return season with
        {
            Rows = [.. season.Rows.Select(row => row with { FreeRewards = Marked(row.FreeRewards), GoldRewards = Marked(row.GoldRewards) })],
        };

        IReadOnlyList<SeasonReward> Marked(IReadOnlyList<SeasonReward> rewards) =>
            [.. rewards.Select(reward => reward with { Claimed = player.Season.Claimed.Contains(reward.Id) })];
    }

    public SeasonPass TurnOf(Account player) => _turns[((player.Season.Season % _turns.Count) + _turns.Count) % _turns.Count];

    public bool IsOpenTo(Account player) => settings.Features.IsOpen(FeatureType.BattlePass, player.Level);

    /// <returns>The level, the points gathered on it, and those it takes: -1 on the last one.</returns>
    public (int Level, int Points, int Needed) LevelOf(Account player)
    {
        var (level, points) = (1, player.Season.Points);
        for (; level < TurnOf(player).Rows.Count; level++)
        {
            var needed = Rules.PointsToNext(level);
            if (points < needed)
                return (level, points, needed);
            points -= needed;
        }

        return (level, points, -1);
    }

    /// <summary>Everything he has reached and not collected yet.</summary>
    public IEnumerable<(SeasonReward Reward, bool IsFree)> Open(Account player)
    {
        if (!IsOpenTo(player))
            return [];
        var level = LevelOf(player).Level;
        return TurnOf(player).Rows.Where(row => row.Level <= level)
            .SelectMany(row => row.FreeRewards.Select(reward => (Reward: reward, IsFree: true))
                .Concat(player.Season.Pass == PremiumPassTypes.None ? [] : row.GoldRewards.Select(reward => (Reward: reward, IsFree: false))))
            .Where(one => !player.Season.Claimed.Contains(one.Reward.Id));
    }

    /// <summary>A player as of the season that runs. His own, if it is over, stays while it has something for him.</summary>
    public Account During(int running, Account player)
    {
        var season = player.Season;
        if (season.Running == running)
            return player;
        // Whoever played while the machine's clock was ahead is in a season far away. It ends with the one that has run since.
        var own = season.Season > running && running > season.Running ? season.Running : season.Season;
        player = player with { Season = season with { Season = own, Running = running } };
        return player.Season.IsOver && !Open(player).Any() ? player with { Season = player.Season.Next() } : player;
    }
}
