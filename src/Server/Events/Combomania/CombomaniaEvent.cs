using System.Globalization;
using Protocol;
using Protocol.Lobby;
using Protocol.Settings;
using Server.Accounts;
using Server.Matches;
using Server.Rewards;
using Server.Settings;
using Server.Shop;

namespace Server.Events.Combomania;

/// <summary>
/// Points from duels take a player up the levels, each with its rewards. Whoever has passed them all competes with the others
/// until the run is over, and then takes what his place brings.
/// </summary>
internal sealed class CombomaniaEvent(ServerSettings settings, EventCalendar calendar, AccountBook accounts, Rivals rivals, Treasury treasury) : ITimedEvent, IAdvertReward
{
    /// <summary>The places are told a little after the end.</summary>
    private static readonly TimeSpan _counting = TimeSpan.FromMinutes(1);
    private static readonly TimeSpan _claiming = TimeSpan.FromDays(1);

    /// <summary>For a look at the place that he has reached.</summary>
    private static readonly TimeSpan _looking = TimeSpan.FromMinutes(10);

    private readonly EventSettings.CombomaniaRules _rules = settings.Events.Combomania;
    private readonly CombomaniaBoard _board = new(settings, accounts, rivals);

    public EventTypeId Type => EventTypeId.ComboMania;

    public string Placement => AdPlacementCodes.EVENT_POINTS;

    private int AllPoints => _rules.Levels.Sum(level => level.Points);

    public Account Enter(Account player, EventRun run)
    {
        player = Settle(player);
        return player.Events.Combomania.Run == run.Id ? player : Settle(Begin(player, run));
    }

    public Account Count(Account player, EventRun run, MatchResult match) =>
        match.EventPoints > 0 ? Add(With(player, player.Events.Combomania with { LastDuel = match.EventPoints }), match.EventPoints) : player;

    public EventEntry? EntryFor(Account player, EventRun run, DateTimeOffset today)
    {
        var progress = player.Events.Combomania;
        if (progress.Finish is not { } finish)
            return run.Entry(today, _rules.Levels.Index().Any(level => IsWaiting(progress, level.Index)) ? EventStatus.GetReward : EventStatus.Current);
        var status = !finish.IsClaimed && PrizeOf(finish).Count > 0 ? EventStatus.GetReward : EventStatus.Current;
        return new EventEntry(finish.Run, Type, status, run.AssetName, today.SecondsTo(finish.Place > 0 ? finish.Until : finish.FinalAt));
    }

    /// <summary>What an advert adds to the points of the last duel, once.</summary>
    /// <param name="detail">By how much it multiplies them.</param>
    public Account? Give(Account player, string detail)
    {
        player = Enter(player, calendar.Now(Type));
        var progress = player.Events.Combomania;
        return int.TryParse(detail, NumberStyles.None, CultureInfo.InvariantCulture, out var times) && times is >= 2 and <= 5 && progress.LastDuel > 0
            ? Add(With(player, progress with { LastDuel = 0 }), (times - 1) * progress.LastDuel)
            : null;
    }

    public CombomaniaState StateFor(Account player)
    {
        var (progress, finish) = (player.Events.Combomania, player.Events.Combomania.Finish);
        var (level, points) = LevelOf(finish?.Points ?? progress.Points);
        var status = finish is { Place: 0 } ? CombomaniaSecondStageStatus.Calculating
            : IsThrough(finish?.Points ?? progress.Points) ? CombomaniaSecondStageStatus.Available
            : CombomaniaSecondStageStatus.NotAllowed;
        return new CombomaniaState(
            level,
            points,
            _rules.Levels[level].Points,
            [.. _rules.Levels.Select((one, index) => new CombomaniaLevel(one.Rewards, finish != null || progress.Claimed.Contains(index)))],
            _rules.UniqueItem,
            status,
            finish is { IsClaimed: false } && status == CombomaniaSecondStageStatus.Available);
    }

    public CombomaniaLeaders LeadersFor(Account player)
    {
        var progress = player.Events.Combomania;
        if (progress.Finish is { } finish)
            return new CombomaniaLeaders(_board.For(player, finish.Run, finish.Points, past: 1), finish.IsClaimed);
        var run = calendar.Now(Type);
        return new CombomaniaLeaders(_board.For(player, run.Id, progress.Points, (calendar.Today - run.Start) / (run.End - run.Start)), false);
    }

    /// <summary>Gives what a level brings, once.</summary>
    /// <returns>Null when the player hasn't passed it.</returns>
    public Account? Claim(Account player, int level)
    {
        var progress = player.Events.Combomania;
        if (progress.Finish != null || level < 0 || level >= _rules.Levels.Count || !IsReached(progress.Points, level))
            return null;
        return IsWaiting(progress, level)
            ? With(treasury.Book(player, _rules.Levels[level].Rewards).Account, progress with { Claimed = [.. progress.Claimed, level] })
            : player;
    }

    /// <summary>Gives what the final place brings, once.</summary>
    /// <returns>Null when there is no final place.</returns>
    public Account? ClaimPrize(Account player)
    {
        var progress = player.Events.Combomania;
        if (progress.Finish is not { Place: > 0 } finish)
            return null;
        if (finish.IsClaimed)
            return player;
        var until = calendar.Today + _looking;
        return With(
            treasury.Book(player, PrizeOf(finish)).Account,
            progress with { Finish = finish with { IsClaimed = true, Until = until < finish.Until ? until : finish.Until } });
    }

    /// <summary>Whoever has seen his place and comes again sees the new run.</summary>
    public static Account Leave(Account player) =>
        player.Events.Combomania is { Finish.IsClaimed: true } progress ? With(player, progress with { Finish = null }) : player;

    private static Account With(Account player, CombomaniaProgress progress) => player with { Events = player.Events with { Combomania = progress } };

    /// <summary>Fixes the player's place in the run before, and ends that for him when the time to look at it is over.</summary>
    private Account Settle(Account player)
    {
        var progress = player.Events.Combomania;
        if (progress.Finish is not { } finish || calendar.Today < finish.FinalAt)
            return player;
        if (finish.Place == 0)
        {
            var places = _board.For(player, finish.Run, finish.Points, past: 1).Index();
            finish = finish with { Place = places.First(one => one.Item.IsLocal).Index + 1 };
            player = With(player, progress = progress with { Finish = finish });
        }

        if (calendar.Today < finish.Until)
            return player;
        return With(finish.IsClaimed ? player : treasury.Give(player, PrizeOf(finish)), progress with { Finish = null });
    }

    /// <summary>Levels that he has passed and not claimed are given to him now.</summary>
    private Account Begin(Account player, EventRun run)
    {
        var old = player.Events.Combomania;
        var next = new CombomaniaProgress { Run = run.Id, LastDuel = old.LastDuel };
        if (calendar.Find(Type, old.Run) is { } ended && IsThrough(old.Points))
        {
            var pace = calendar.Pace(Type);
            // While the machine's clock was ahead he may have played in one that is still to come.
            var end = ended.End < calendar.Today ? ended.End : calendar.Today;
            next = next with { Finish = new CombomaniaFinish(old.Run, old.Points, end + (_counting * pace), end + (_claiming * pace)) };
        }

        var waiting = _rules.Levels.Index().Where(level => IsWaiting(old, level.Index)).SelectMany(level => level.Item.Rewards);
        return With(treasury.Give(player, waiting), next);
    }

    private Account Add(Account player, int points)
    {
        var progress = player.Events.Combomania;
        var now = progress.Points + points;
        return CombomaniaBoard.Note(With(player, progress with { Points = now }), progress.Run, now);
    }

    private IReadOnlyList<Reward> PrizeOf(CombomaniaFinish finish) => finish.Place > 0 ? _board.RewardsFor(finish.Place - 1) : [];

    private bool IsThrough(int points) => points >= AllPoints;

    private bool IsReached(int points, int level) => points >= _rules.Levels.Take(level + 1).Sum(one => one.Points);

    private bool IsWaiting(CombomaniaProgress progress, int level) => IsReached(progress.Points, level) && !progress.Claimed.Contains(level);

    /// <returns>The level in progress, and the points in it.</returns>
    private (int Level, int Points) LevelOf(int points)
    {
        var level = 0;
        for (; level < _rules.Levels.Count - 1 && points >= _rules.Levels[level].Points; level++)
            points -= _rules.Levels[level].Points;
        return (level, Math.Min(points, _rules.Levels[level].Points));
    }
}
