using Protocol.Lobby;
using Protocol.Settings;
using Server.Accounts;
using Server.Settings;

namespace Server.Events.Combomania;

/// <summary>The leaderboard of each run: players with points, and rivals in the places that are left.</summary>
internal sealed class CombomaniaBoard(ServerSettings settings, AccountBook accounts, Rivals rivals)
{
    private const string Prefix = "combo ";

    /// <summary>Players may look at a run's places for so many runs.</summary>
    private const int Kept = 4;

    private readonly EventSettings.CombomaniaRules _rules = settings.Events.Combomania;

    /// <summary>Writes down where a player stands, and forgets where he stood long ago.</summary>
    public static Account Note(Account player, int run, int points)
    {
        player = player.WithPoints(Prefix + run, points);
        var boards = player.Boards.Keys.Where(board => board.StartsWith(Prefix, StringComparison.Ordinal));
        return boards.OrderByDescending(board => int.Parse(board[Prefix.Length..])).Skip(Kept).ToList().Aggregate(player, (left, old) => left.WithPoints(old, null));
    }

    /// <param name="points">The player's own; he is always among them.</param>
    /// <param name="past">How much of the run is over, from 0 to 1: rivals gather their points evenly.</param>
    public IReadOnlyList<CombomaniaLeader> For(Account player, int run, int points, double past)
    {
        var others = accounts.OnBoard(Prefix + run, _rules.Rows).Where(other => other.Id != player.Id).Take(_rules.Rows - 1);
        var real = others.Select(other => (other.Id, Row: Row(other, other.Boards[Prefix + run])))
            .Append((player.Id, Row: Row(player, points) with { IsLocal = true }))
            .OrderBy(one => one.Id).Select(one => one.Row).ToList();
        var all = real.Concat(RivalsOf(run, past).Take(_rules.Rows - real.Count)).OrderByDescending(one => one.Points);
        return [.. all.Select((one, place) => one with { Rewards = RewardsFor(place) })];
    }

    /// <param name="place">From 0.</param>
    public IReadOnlyList<Reward> RewardsFor(int place) => place < _rules.PlaceRewards.Count ? _rules.PlaceRewards[place] : [];

    private static CombomaniaLeader Row(Account player, int points) => new(player.Name, player.Avatar, player.Stars, points, [], false);

    /// <summary>The strongest first.</summary>
    private IEnumerable<CombomaniaLeader> RivalsOf(int run, double past)
    {
        var count = _rules.Rows - 1;
        var (least, most, curve) = _rules.RivalPoints;
        return rivals.Of(run, count).Select((rival, index) =>
        {
            var final = least + ((most - least) * Math.Pow((count - index) / (double)count, curve));
            return new CombomaniaLeader(rival.Name, rival.Avatar, rival.Stars, (int)(final * past), [], false);
        });
    }
}
