using Protocol;
using Protocol.Lobby;
using Server.Accounts;
using Server.Lobby;
using Server.Matches;
using Server.Settings;
using static Protocol.NetworkCodes;

namespace Server.Tests.Events;

public sealed class TimedEventsTests : IDisposable
{
    private const int Day = 86_400;

    private readonly TestServer _server = new();

    public void Dispose() => _server.Dispose();

    [Fact]
    public void Runs_go_by_the_clock_and_are_the_same_for_everybody_whether_a_server_is_there_or_not()
    {
        var one = _server.Player();
        var other = _server.Player('b');
        _server.Pass(10);
        var first = Pig(one);
        Assert.Equal(first, Pig(other));
        Assert.Equal(6 * Day, first.TimeLeft, tolerance: 10);

        _server.Pass(3 * Day);
        _server.KillAndStart();
        one = _server.Player();
        _server.Pass(10);
        Assert.Equal(first.UniqueId, Pig(one).UniqueId);

        // The next run is told to whoever is there when it begins.
        _server.Pass(3 * Day);
        var second = Pig(one);
        Assert.NotEqual(first.UniqueId, second.UniqueId);
        Assert.Equal(7 * Day, second.TimeLeft, tolerance: 20);
    }

    [Fact]
    public void An_event_gives_nothing_to_who_hasnt_reached_its_level()
    {
        var client = _server.Player();
        _server.Pass(10);
        client.Ask(Master.EventElevatorInfo);
        Assert.Equal("{0: False}", client.Ask(Master.EventRollingOfferClaimFreeReward)!.ToString());
        var progress = _server.Game.Accounts.Get(client.Id).Events;
        Assert.Equal((0, 0), (progress.Elevator.Run, progress.EndlessRewards.Index));
    }

    [Fact]
    public void A_pig_that_was_broken_rests_until_the_next_run_and_one_that_wasnt_keeps_its_dice()
    {
        var client = _server.Player();
        _server.Pass(10);
        Assert.Equal((0, false), Plays(client, turns: 9));
        Assert.Equal((1, false), Plays(client, turns: 1));
        _server.Pass(7 * Day);
        Assert.Equal((3, false), Plays(client, turns: 25));
        Assert.Equal((40, false), Plays(client, turns: 900));

        _server.Game.Accounts.Change(client.Id, player => player with { Events = player.Events with { PiggyBank = new PiggyBankProgress(BrokenIn: Pig(client).UniqueId) } });
        Assert.Equal((0, true), Plays(client, turns: 30));
        _server.Pass(7 * Day);
        Assert.Equal((3, false), Plays(client, turns: 30));
    }

    [Fact]
    public void Who_breaks_the_piggy_bank_never_gets_fewer_dice_than_the_shop_sells_for_that_money()
    {
        var settings = ServerSettings.Read(SettingsFolder.Default);
        var (shop, rules) = (settings.Shop, settings.Events.PiggyBank);
        var gold = shop.Store.Products.First(product => product.ProductId.EndsWith("gold100", StringComparison.Ordinal));
        var dice = shop.Find("power_dice_10")!;
        var sold = shop.DollarsFor(rules.ProductId) / gold.Prices["USD"] * gold.Amount / dice.Prices["GOLD"] * dice.Amount;
        Assert.True(rules.Min >= sold, $"{rules.Min} against {sold}");
    }

    [Fact]
    public void A_board_shows_whoever_has_points_on_it_the_best_first()
    {
        var (one, other, third) = (_server.Player(), _server.Player('b'), _server.Player('c'));
        _server.Pass(10);
        var accounts = _server.Game.Accounts;
        accounts.Change(one.Id, player => player.WithPoints("race 7", 30).WithPoints("race 8", 99));
        accounts.Change(other.Id, player => player.WithPoints("race 7", 210));
        accounts.Change(third.Id, player => player.WithPoints("race 7", 5).WithPoints("race 7", null));
        Assert.Equal([other.Id, one.Id], accounts.OnBoard("race 7", 10).Select(player => player.Id));
        Assert.Equal(210, Assert.Single(accounts.OnBoard("race 7", 1)).Boards["race 7"]);
    }

    [Fact]
    public void Nobody_races_against_his_own_face()
    {
        var client = _server.Player();
        _server.Pass(10);
        var before = Racers();
        Assert.All(ServerSettings.Read(SettingsFolder.Default).Avatars.Avatars, avatar =>
        {
            _server.Game.Accounts.Change(client.Id, player => player with { Avatar = AssetAddress.Of(avatar.Picture) });
            var racers = Racers();
            Assert.Equal(5, racers.Distinct().Count());
            // The others stay in their lanes, but for the one whose face he takes and the one to whom he gives it back.
            Assert.InRange(racers.Zip(before).Skip(1).Count(lane => lane.First != lane.Second), 0, 2);
            before = racers;
        });

        List<string> Racers() => [.. TableRecord.Read<HorseRaceState>(client.Ask(new AskForHorseRace())!).Racers.Select(racer => racer.Avatar)];
    }

    [Fact]
    public void What_several_events_have_brought_while_he_was_away_comes_in_one_gift()
    {
        var client = _server.Player();
        _server.Pass(10);
        _server.Game.Accounts.Change(client.Id, player => player with { Level = 4 });
        _server.Pass(3);
        _server.Game.Accounts.Change(client.Id, player => player with
        {
            Events = player.Events with
            {
                Combomania = new CombomaniaProgress { Run = Run(EventTypeId.ComboMania), Points = 60 },
                HorseRace = new HorseRaceProgress(Run(EventTypeId.DiceDerby), Run(EventTypeId.DiceDerby), [5, 1, 1, 1, 1], [0]),
            },
        });
        _server.KillAndStart();
        _server.Pass(20 * Day);
        client = _server.Player();
        _server.Pass(10);
        var told = TableRecord.Read<ShopRewards>(Assert.Single(client.Events, one => one.Code == Master.ShopRewards).Content);
        Assert.Equal((300 + 1000, 2), (Amount(RewardType.Chips), Amount(RewardType.PowerDice)));

        int Amount(RewardType type) => told.Purchased.Single(item => item.RewardType == type).Amount;
        int Run(EventTypeId type) => Entry(client, type).UniqueId;
    }

    private static EventEntry Pig(TestClient client) => Entry(client, EventTypeId.PiggyBank);

    private static EventEntry Entry(TestClient client, EventTypeId type) =>
        TableRecord.Read<EventsNews>(client.Events.Last(one => one.Code == Master.GetActiveEvents).Content).Events.Single(entry => entry.Type == type);

    /// <returns>What is in the pig then, and whether it is broken.</returns>
    private (int Dice, bool IsBroken) Plays(TestClient client, int turns)
    {
        var accounts = _server.Game.Accounts;
        Assert.Empty(accounts.Open(new OpenMatch($"{turns}", new Stake(RewardType.Chips, 0), [client.Id])));
        accounts.Close($"{turns}", [new MatchResult { AccountId = client.Id, Mode = MatchMode.Duel, Bet = 0, IsWon = false, Score = 0, OpponentMark = 0, Turns = turns }]);
        var state = TableRecord.Read<PiggyBankState>(client.Ask(Master.EventPiggyBankInfo)!);
        return (state.Dice, state.IsPurchased);
    }
}
