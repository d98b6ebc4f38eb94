using Protocol;
using Protocol.Lobby;
using Server.Accounts;
using Server.Lobby;
using Server.Lobby.Requests;
using Server.Loop;
using Server.Rewards;
using Server.Settings;
using Server.Shop;

namespace Server.Events.Elevator;

/// <summary>Each advert lifts a player by a floor, where a prize waits; or he buys all floors at once.</summary>
internal sealed class ElevatorEvent(
    ServerSettings settings, EventCalendar calendar, AccountBook accounts, Treasury treasury, OnlinePlayers players, ServerLoop loop)
    : ITimedEvent, IAdvertReward, IProductOwner
{
    /// <summary>The player sees the lift arrive before the chest opens.</summary>
    private static readonly TimeSpan _ride = TimeSpan.FromSeconds(5);

    /// <summary>What was begun before the run's end still counts for what the player sees.</summary>
    private static readonly TimeSpan _grace = TimeSpan.FromHours(1);

    private readonly EventSettings.ElevatorRules _rules = settings.Events.Elevator;

    public EventTypeId Type => EventTypeId.TheGrandHotel;

    public string Placement => AdPlacementCodes.EVENT_ELEVATOR;

    public Account Enter(Account player, EventRun run)
    {
        if (player.Events.Elevator is { Chest: { } chest, ChestAt: var at } lift && at <= calendar.Today)
            player = treasury.Give(With(player, lift with { Chest = null, ChestAt = null }), new Reward(RewardType.Chest, chest, 1));
        return calendar.Today - run.Start < _grace ? player : Begin(player, run);
    }

    /// <summary>Puts the player into the run that is on, at the ground floor if it is new to him. Who hasn't the event yet begins none.</summary>
    public Account Begin(Account player, EventRun run) => player.Events.Elevator is var lift && lift.Run == run.Id || !calendar.IsOpen(Type, player.Level)
        ? player
        : With(player, new ElevatorProgress(run.Id, Chest: lift.Chest, ChestAt: lift.ChestAt));

    public ElevatorState StateFor(Account player)
    {
        var lift = player.Events.Elevator;
        return new ElevatorState(
            [.. _rules.Floors.Select(floor => new ElevatorFloor(floor.Type, floor.Name, floor.Value))], lift.Level, _rules.ProductId, AdvertIn(lift));
    }

    public Account? Give(Account player, string detail)
    {
        var lift = player.Events.Elevator;
        if (lift.Run == 0 || lift.Level >= _rules.Floors.Count || AdvertIn(lift) > 0)
            return null;
        var prize = _rules.Floors[lift.Level];
        lift = lift with { Level = lift.Level + 1, AdvertAt = calendar.Today.AddSeconds(_rules.AdCooldown * calendar.Pace(Type)) };
        return prize.Type == RewardType.Chest
            ? With(player, lift with { Chest = prize.Name, ChestAt = calendar.Today + _ride })
            : treasury.Give(With(player, lift), prize);
    }

    public void Given(Account player, string detail)
    {
        var lift = player.Events.Elevator;
        players.Tell(player.Id, new ElevatorClimbed(lift.Level, AdvertIn(lift)));
        if (lift.Chest != null)
            loop.After(_ride, () =>
            {
                if (accounts.Find(player.Id) != null)
                    accounts.Change(player.Id, now => Enter(now, calendar.Now(Type)));
            });
    }

    public decimal? PriceOf(string productId) =>
        productId == _rules.ProductId ? settings.Shop.DollarsFor(productId) : null;

    /// <summary>All floors, those above the lift doubled. A chest is there once, and not any more when he has had it.</summary>
    public (Account Player, IReadOnlyList<Reward> Rewards) Deliver(Account player, string productId)
    {
        var level = player.Events.Elevator.Level;
        var floors = _rules.Floors.Index().Where(floor => floor.Item.Type != RewardType.Chest || floor.Index > level).Select(floor => floor.Item).ToList();
        return (player,
        [
            .. floors.Index().Where(floor => floor.Item.Type != RewardType.Chest || floor.Index >= level)
                .Select(floor => floor.Item.Type != RewardType.Chest && floor.Index >= level ? floor.Item with { Value = 2 * floor.Item.Value } : floor.Item),
        ]);
    }

    private static Account With(Account player, ElevatorProgress lift) => player with { Events = player.Events with { Elevator = lift } };

    private int AdvertIn(ElevatorProgress lift) => calendar.Today.SecondsTo(lift.AdvertAt);
}

internal sealed class ElevatorInfo(ElevatorEvent lift, EventCalendar calendar, TimedEvents events, AccountBook accounts) : LobbyRequest<AskForElevator, ElevatorState>
{
    protected override ElevatorState Answer(Session session, AskForElevator asked)
    {
        var player = events.Current(session.PlayerId);
        var now = lift.Begin(player, calendar.Now(lift.Type));
        return lift.StateFor(ReferenceEquals(now, player) ? player : accounts.Change(player.Id, _ => now));
    }
}
