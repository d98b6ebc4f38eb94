using Components.AdsManagement;
using Components.Chest;
using Server.Accounts;

namespace Play.Events;

/// <summary>The lift from the ground floor to its roof, by adverts and by a purchase.</summary>
public sealed class ElevatorTests : IDisposable
{
    private const string Lift = SceneNames.Event_Elevator;
    private const string Offer = SceneNames.Event_Elevator_Purchase_Popup;
    private const string Gift = SceneNames.Popup_ShopRewards;

    private readonly World _world = new() { Adverts = AdvertOutcome.Shown };

    public void Dispose() => _world.Dispose();

    [Fact]
    public void Each_advert_lifts_the_player_by_a_floor_and_its_prize_is_his()
    {
        var player = PlayerInLift(level: 0);
        player.Taps($"{SceneNames.Event_Elevator_Info}/GotIt");
        player.Passes(3);
        player.Sees("-20%");
        Rides(player);
        player.Waits(Gift, atMost: 25);
        player.Sees("300");
        player.Taps($"{Gift}/Ok");
        player.Leaves(Gift);
        player.AssertBalances();

        // Until the lift is free again there is nothing to press, whoever comes back sooner or later.
        Assert.False(player.CanTap($"{Lift}/Ride"));
        player.Presses(Key.Escape);
        player.Leaves(Lift);
        player.Dispose();
        _world.RestartsServer();
        _world.Passes(1200);
        player = _world.Player().Enters();
        Opens(player);
        Assert.Equal(1, Progress(player).Level);
        Rides(player);
        player.Waits(Gift, atMost: 25);
        player.Taps($"{Gift}/Ok");
        player.Leaves(Gift);

        // The third floor holds a chest, which opens when the lift has arrived and leads back to it.
        player.Passes(1200);
        Rides(player);
        player.Waits(SceneNames.ChestOpening, atMost: 25);
        Assert.Equal(3, Progress(player).Level);
        player.AssertBalances();
        EmptiesChestByEscape(player);
        Assert.True(player.CanTap($"{Lift}/Back"));
    }

    [Fact]
    public void A_lift_that_needs_no_rest_shows_its_prizes_like_any_other()
    {
        using var world = new World(settings: economy => economy with { Events = economy.Events with { Elevator = economy.Events.Elevator with { AdCooldown = 0 } } })
        {
            Adverts = AdvertOutcome.Shown,
        };
        var player = world.Player(account: account => account.OnLevel(3)).Enters();
        Opens(player, isSeen: false);
        player.Taps($"{SceneNames.Event_Elevator_Info}/GotIt");
        player.Passes(3);
        Rides(player);
        player.Taps($"{Gift}/Ok");
        player.Leaves(Gift);
        Assert.True(player.CanTap($"{Lift}/Ride"));
    }

    [Fact]
    public void Whoever_buys_all_floors_gets_those_above_the_lift_twice()
    {
        var player = PlayerInLift(level: 9);
        // At the top the offer comes first, and promises nothing that isn't so any more.
        player.Finds($"{Offer}/Buy");
        player.SeesNoMore("Gifts marked x2");
        player.SeesNoMore("-20%");
        player.Taps($"{Offer}/Close");
        player.Leaves(Offer);
        player.Passes(3);
        Assert.False(player.CanTap($"{Lift}/Ride"));
        player.Presses(Key.Escape);
        player.Leaves(Lift);

        Stands(player, level: 4);
        var before = player.Account;
        Opens(player);
        player.Taps($"{Lift}/Offer");
        player.Sees("Gifts marked x2");
        player.Taps($"{Offer}/Buy");
        player.Taps($"{SceneNames.PurchaseSheet}/Buy");
        player.Waits(Gift, atMost: 15);
        player.Taps($"{Gift}/Ok");
        player.Leaves(Lift);
        var now = player.Account;
        Assert.Equal(5 + (2 * 10), now.Gold - before.Gold);
        // The chest from the top held more.
        Assert.InRange(now.Chips - before.Chips, 300 + 600 + (2 * 1500), 10_000);

        // The chests lie over the events, to which the lift has led back meanwhile.
        EmptiesChestByEscape(player);
        player.Finds($"{SceneNames.EventsHub}/TheGrandHotel/Enter");
    }

    [Theory]
    [InlineData(4, false)]
    [InlineData(4, true)]
    [InlineData(1, false)]
    public void When_another_run_has_begun_the_lift_starts_from_the_ground(int level, bool isNewsLost)
    {
        var player = PlayerInLift(level);
        player.Passes(3);
        player.Taps($"{Lift}/Ride");
        player.Waits(SceneNames.AdvertSheet);
        player.Passes(6);
        Stands(player, level: 0);
        _world.IsSilent = isNewsLost;
        player.Taps($"{SceneNames.AdvertSheet}/Close");
        player.Passes(6);
        if (isNewsLost)
        {
            _world.Breaks();
            _world.IsSilent = false;
            player.Passes(20);
            player.Taps($"{SceneNames.SystemMessage}/Green");
        }
        player.Taps($"{Gift}/Ok");
        player.Finds($"{Lift}/Back");
        Assert.False(player.IsSeen($"{Lift}/Floor3/Check"));
    }

    /// <summary>The key is a tap on the chest, whatever lies below.</summary>
    private static void EmptiesChestByEscape(TestPlayer player)
    {
        player.Waits(SceneNames.ChestOpening);
        var opening = player.Get<ChestOpeningModel>();
        for (var i = 0; i < 100 && opening.IsShown; i++)
        {
            player.Presses(Key.Escape);
            player.Passes(0.3);
        }
        player.Leaves(SceneNames.ChestOpening);
    }

    private static void Rides(TestPlayer player)
    {
        player.Taps($"{Lift}/Ride");
        player.Waits(SceneNames.AdvertSheet);
        player.Passes(6);
        player.Taps($"{SceneNames.AdvertSheet}/Close");
    }

    private TestPlayer PlayerInLift(int level)
    {
        var player = _world.Player(account: account => account.OnLevel(3)).Enters();
        Opens(player, isSeen: false);
        if (level > 0)
        {
            player.Taps($"{SceneNames.Event_Elevator_Info}/GotIt");
            player.Passes(3);
            player.Presses(Key.Escape);
            player.Leaves(Lift);
            Stands(player, level);
            Opens(player, isSeen: false);
        }
        return player;
    }

    private static void Opens(TestPlayer player, bool isSeen = true)
    {
        player.OpensEvent("TheGrandHotel/Enter", Lift);
        if (isSeen)
            player.Passes(3);
    }

    private void Stands(TestPlayer player, int level) => _world.Server.Accounts.Change(player.Id, account => account with
    {
        Events = account.Events with { Elevator = account.Events.Elevator with { Level = level } },
    });

    private ElevatorProgress Progress(TestPlayer player) => player.Account.Events.Elevator;
}
