using Protocol;
using Protocol.Lobby;
using Server.Accounts;
using Server.Lobby;
using Server.Lobby.Requests;
using Server.Matches;
using Server.Rewards;
using Server.Settings;

namespace Server.Events.HorseRace;

/// <summary>
/// Five horses race. The player's makes a step with every duel that he wins; the others belong to the computer and step, each
/// with his own luck, whenever the player has finished a duel. The first ones win prizes, and then the next race begins.
/// </summary>
internal sealed class HorseRaceEvent(ServerSettings settings, EventCalendar calendar, Treasury treasury, Rivals rivals, IChance chance, OnlinePlayers players) : ITimedEvent
{
    private const int Mine = 0;
    private const int Lanes = 5;

    /// <summary>A prize waits so long on the screen after the event's run; then it is credited.</summary>
    private static readonly TimeSpan _claimTime = TimeSpan.FromHours(24);

    private readonly EventSettings.HorseRaceRules _rules = settings.Events.HorseRace;

    public EventTypeId Type => EventTypeId.DiceDerby;

    public Account Enter(Account player, EventRun run)
    {
        var race = player.Events.HorseRace;
        return race.Run != run.Id && HasPrize(race) && ClaimUntil(race) <= calendar.Today
            ? treasury.Give(With(player, new HorseRaceProgress()), Prize(race))
            : player;
    }

    public Account Count(Account player, EventRun run, MatchResult match)
    {
        var race = RaceOf(player, run);
        if (!IsForChips(match))
            return player;
        if (HasPrize(race))
            return With(player, race with { HasMoved = false });
        if (IsLost(race))
            race = Next(race, run);
        var steps = StepsOf(race).ToArray();
        var arrived = ArrivedIn(race).ToList();
        var hasMoved = match.IsWon || !_rules.StepOnWin;
        for (var lane = 0; lane < Lanes; lane++)
        {
            var moves = lane == Mine ? hasMoved : chance.Next(1000) < 1000 * _rules.BotChance[lane - 1];
            if (!moves || arrived.Count == _rules.Places.Count || steps[lane] == _rules.Required)
                continue;
            if (++steps[lane] == _rules.Required)
                arrived.Add(lane);
        }

        return With(player, race with { Steps = steps, Arrived = arrived, HasMoved = hasMoved });
    }

    public void Counted(Account player, EventRun run, MatchResult match)
    {
        if (IsForChips(match) && player.Events.HorseRace is { HasMoved: true } race)
            players.Tell(player.Id, new HorseRaceStep(StepsOf(race)[Mine], _rules.Required));
    }

    public EventEntry? EntryFor(Account player, EventRun run, DateTimeOffset today)
    {
        var race = RaceOf(player, run);
        var entry = run.Entry(today, HasPrize(race) ? EventStatus.GetReward : EventStatus.Current) with { UniqueId = race.Race };
        return race.Run == run.Id ? entry : entry with { TimeLeft = today.SecondsTo(ClaimUntil(race)) };
    }

    public HorseRaceState StateFor(Account player)
    {
        var race = RaceOf(player, calendar.Now(Type));
        var steps = StepsOf(race);
        var arrived = ArrivedIn(race);
        var order = arrived.Concat(Enumerable.Range(0, Lanes).Except(arrived).OrderByDescending(lane => steps[lane])).ToList();
        // One more than run: nobody races against his own face, and whoever takes another one finds the others where they were.
        var runners = rivals.Of(race.Race, Lanes, Math.Max(10, player.Stars / 10 * 10));
        var others = runners.Take(Lanes - 1).Select(rival => rival.Avatar == player.Avatar ? runners[^1] : rival);
        return new HorseRaceState(
            [
                new HorseRacer(player.Avatar, order.IndexOf(Mine), steps[Mine], player.Stars),
                .. others.Index().Select(rival => new HorseRacer(rival.Item.Avatar, order.IndexOf(rival.Index + 1), steps[rival.Index + 1], rival.Item.Stars)),
            ],
            [.. _rules.Places.Select(place => new HorseRacePlace(place))],
            _rules.Required,
            IsCollected: false);
    }

    /// <returns>Null when there is nothing to claim.</returns>
    public Account? Claim(Account player)
    {
        var race = player.Events.HorseRace;
        return HasPrize(race) ? With(treasury.Book(player, Prize(race)).Account, Next(race, calendar.Now(Type))) : null;
    }

    /// <summary>After a race that others have won, the next one begins.</summary>
    public Account StartAgain(Account player)
    {
        var run = calendar.Now(Type);
        return RaceOf(player, run) is var race && IsLost(race) ? With(player, Next(race, run)) : player;
    }

    private static Account With(Account player, HorseRaceProgress race) => player with { Events = player.Events with { HorseRace = race } };

    private static bool IsForChips(MatchResult match) => match is { Mode: MatchMode.Duel, Bet: > 0, HasLeft: false, IsBarelyBegun: false };

    private static IReadOnlyList<int> StepsOf(HorseRaceProgress race) => race.Steps is { Count: Lanes } steps ? steps : new int[Lanes];

    private static IReadOnlyList<int> ArrivedIn(HorseRaceProgress race) => race.Arrived ?? [];

    /// <summary>He has arrived, and keeps the race until he has taken his prize.</summary>
    private static bool HasPrize(HorseRaceProgress race) => ArrivedIn(race).Contains(Mine);

    /// <summary>The race that a player is in; the first one of a run begins by itself.</summary>
    private static HorseRaceProgress RaceOf(Account player, EventRun run) =>
        player.Events.HorseRace is var race && (race.Run == run.Id || HasPrize(race)) ? race : new HorseRaceProgress(run.Id, run.Id);

    private bool IsLost(HorseRaceProgress race) => !HasPrize(race) && ArrivedIn(race).Count >= _rules.Places.Count;

    private HorseRaceProgress Next(HorseRaceProgress race, EventRun run) => new(Math.Max(calendar.NewId(), race.Race + 1), run.Id);

    private IReadOnlyList<Reward> Prize(HorseRaceProgress race) => _rules.Places[ArrivedIn(race).ToList().IndexOf(Mine)];

    private DateTimeOffset ClaimUntil(HorseRaceProgress race) => (calendar.Find(Type, race.Run)?.End ?? calendar.Today) + _claimTime * calendar.Pace(Type);
}

internal sealed class HorseRaceInfo(HorseRaceEvent race, TimedEvents events) : LobbyRequest<AskForHorseRace, HorseRaceState>
{
    protected override HorseRaceState Answer(Session session, AskForHorseRace asked) => race.StateFor(events.Current(session.PlayerId));
}

internal sealed class ClaimHorseRace(HorseRaceEvent race, TimedEvents events, AccountBook accounts) : LobbyRequest<ClaimHorseRaceReward, HorseRaceRewardClaimed>
{
    protected override HorseRaceRewardClaimed Answer(Session session, ClaimHorseRaceReward asked)
    {
        if (race.Claim(events.Current(session.PlayerId)) is not { } rewarded)
            return new HorseRaceRewardClaimed(false);
        accounts.Change(session.PlayerId, _ => rewarded);
        return new HorseRaceRewardClaimed(true);
    }
}

internal sealed class LeaveHorseRace(HorseRaceEvent race, TimedEvents events, AccountBook accounts) : LobbyRequest<HorseRaceEndSeen, HorseRaceEndNoted>
{
    protected override HorseRaceEndNoted Answer(Session session, HorseRaceEndSeen asked)
    {
        var player = events.Current(session.PlayerId);
        var now = race.StartAgain(player);
        if (!ReferenceEquals(now, player))
            accounts.Change(session.PlayerId, _ => now);
        return new HorseRaceEndNoted();
    }
}
