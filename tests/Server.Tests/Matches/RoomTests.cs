using Protocol;
using Server.Matches;

namespace Server.Tests.Matches;

/// <summary>From the first player in a room to the last one who leaves.</summary>
public sealed class RoomTests
{
    private const string Start = "30 {2: 1, 3: 30}";

    [Fact]
    public void A_duel_begins_when_both_are_ready()
    {
        var room = TestRoom.Duel(new LoadedDice());
        var a = room.Join(1);
        a.CallReady();
        var b = room.Join(2);
        b.CallReady();
        Assert.False(a.IsReady);
        Assert.Empty(room.Accounts.Opened);
        Assert.True(room.Referee.TakesPlayers);

        a.CallReady();

        Assert.Equal([Start], a.Heard);
        Assert.Equal([Start], b.Heard);
        Assert.False(a.IsReady || b.IsReady);
        Assert.Equal(0, a.Properties["eventPoints"]);
        Assert.Equal(TestAccounts.Chips - 100, room.Accounts.Read(1).Chips);
        Assert.False(room.Referee.TakesPlayers);
    }

    [Fact]
    public void Who_cannot_pay_has_to_go_and_the_search_goes_on()
    {
        var room = TestRoom.Duel(new LoadedDice());
        var (a, b) = (room.Join(1), room.Join(2));
        room.Accounts.Change(2, account => account with { Chips = 99 });
        a.CallReady();
        b.CallReady();
        Assert.Equal([a], room.Seats);
        Assert.Equal(TestAccounts.Chips, room.Accounts.Read(1).Chips);

        room.Join(3).CallReady();
        a.CallReady();
        Assert.Equal([Start], a.Heard);
    }

    [Fact]
    public void A_seat_is_soon_free_again_before_the_match()
    {
        var room = TestRoom.Duel(new LoadedDice());
        room.Join(1);
        var b = room.Join(2);
        b.Drop();
        room.Timers.Pass(4.9);
        Assert.Equal(2, room.Seats.Count);
        room.Timers.Pass(0.1);
        Assert.Single(room.Seats);
    }

    [Fact]
    public void Who_never_gets_ready_loses_his_seat_and_the_other_one_searches_on()
    {
        var room = TestRoom.Duel(new LoadedDice());
        var a = room.Join(1);
        room.Timers.Pass(60);
        Assert.Single(room.Seats);
        room.Join(2);
        a.CallReady();
        room.Timers.Pass(15);
        Assert.Equal([a], room.Seats);

        // Nor does it help him to go and come.
        var restless = room.Join(4);
        a.CallReady();
        for (var i = 0; i < 3; i++)
        {
            restless.Drop();
            room.Timers.Pass(4);
            restless.Return();
        }

        room.Timers.Pass(3);
        Assert.Equal([a], room.Seats);

        room.Join(3).CallReady();
        a.CallReady();
        Assert.Equal([Start], a.Heard);
        room.Timers.Pass(15);
        Assert.Equal(2, room.Seats.Count);
    }

    [Fact]
    public void A_match_that_cannot_be_written_down_holds_nobody()
    {
        var duel = TestRoom.Duel(new LoadedDice());
        var players = new[] { duel.Join(1), duel.Join(2) };
        var risk = new TestRoom(new LoadedDice(), new Table { ["C0"] = 100, ["C3"] = 2f }, seats: 1);
        risk.Join(1);
        duel.Accounts.IsFull = risk.Accounts.IsFull = true;
        players[0].CallReady();
        Assert.Throws<IOException>(players[1].CallReady);
        Assert.Throws<IOException>(() => risk.Timers.Pass(10));
        Assert.Equal((2, 1), (duel.Seats.Count, risk.Seats.Count));

        duel.Timers.Pass(15);
        risk.Timers.Pass(15);
        Assert.Empty(duel.Seats);
        Assert.Empty(risk.Seats);
    }

    [Fact]
    public void A_result_that_cannot_be_written_down_is_kept_until_it_can()
    {
        var (room, a, b) = TestRoom.RunningDuel();
        room.Accounts.IsFull = true;
        room.Leave(a);
        Assert.Equal(["refused 11: 1"], b.Ask("11"));
        Assert.Throws<IOException>(() => room.Timers.Pass(2));
        room.Accounts.IsFull = false;
        room.Timers.Pass(6);
        Assert.StartsWith("50 {1: {0: 0, 1: [0, 0], 2: 0, 3: True", b.Heard[^1]);
        Assert.Equal(TestAccounts.Chips + 90, room.Accounts.Read(2).Chips);

        // Who has waited in vain goes home, and gets his prize all the same.
        (room, a, b) = TestRoom.RunningDuel();
        room.Accounts.IsFull = true;
        room.Leave(a);
        foreach (var pause in new[] { 2, 4, 8 })
            Assert.Throws<IOException>(() => room.Timers.Pass(pause));
        room.Timers.Pass(6);
        Assert.Empty(room.Seats);
        room.Accounts.IsFull = false;
        room.Timers.Pass(10);
        Assert.Equal(TestAccounts.Chips + 90, room.Accounts.Read(2).Chips);
    }

    [Fact]
    public void A_room_for_friends_ends_with_the_first_who_leaves()
    {
        var room = new TestRoom(new LoadedDice(), new Table { ["C0"] = 100, ["C1"] = true }, seats: 2);
        var (a, b) = (room.Join(1), room.Join(2));
        room.Leave(b);
        Assert.Equal(["191 {}"], a.Heard);
    }

    [Fact]
    public void Leaving_is_a_defeat_but_is_not_shown_before_the_table_is()
    {
        var (room, a, b) = TestRoom.RunningDuel();
        room.Leave(a);
        Assert.Equal(TestAccounts.Chips + 90, room.Accounts.Read(2).Chips);
        Assert.Equal(TestAccounts.Chips - 100, room.Accounts.Read(1).Chips);
        Assert.Equal((true, 0), (room.Accounts.Booked[1].HasLeft, room.Accounts.Booked[1].Experience));
        Assert.All(room.Accounts.Booked, result => Assert.False(result.IsPlayedOut));

        room.Timers.Pass(7.9);
        Assert.Empty(b.Heard);
        room.Timers.Pass(0.1);
        Assert.StartsWith("50 {1: {0: 0, 1: [0, 0], 2: 0, 3: True, 4: 190, 5: 0, 7: 2", b.Heard.Single());
    }

    [Fact]
    public void A_seat_is_kept_for_a_minute_during_the_match()
    {
        var (room, a, b) = TestRoom.RunningDuel("155234");
        a.Ask("11");
        a.Drop();
        room.Timers.Pass(59);
        a.Return();
        Assert.StartsWith("12 {0: 2, 1: 1, 2: 3, 3: [[0], [0]], 4: [[8], [0]], 5: [], 6: [], 7: [], 9: 1}", a.Heard[^1]);

        b.Drop();
        room.Timers.Pass(60);
        Assert.Equal([a], room.Seats);
        Assert.StartsWith("50 {1: {0: 0, 1: [0, 0], 2: 0, 3: True", a.Heard[^1]);
    }

    [Fact]
    public void Who_comes_back_is_told_what_he_missed()
    {
        var (room, a, b) = TestRoom.RunningDuel("155234");
        b.Drop();
        a.Ask("11");
        b.Return();
        Assert.Equal(Start, b.Heard[0]);
        Assert.StartsWith("12 {0: 1, 1: 0, 2: 30, 3: [[0], [0]], 4: [[0], [0]], 5: [1, 5, 5, 2, 3, 4], 6: [], 7: [], 9: 2}", b.Heard[1]);

        room.Timers.Pass(10);
        b.Drop();
        room.Leave(a);
        b.Return();
        Assert.Equal(3, b.Heard.Count);
        Assert.StartsWith("50 ", b.Heard[^1]);
    }

    [Fact]
    public void The_other_one_begins_the_rematch()
    {
        var (room, a, b) = TestRoom.RunningDuel();
        room.Timers.Pass(700);
        Assert.StartsWith("50 ", a.Heard[^1]);
        Assert.Equal(["refused 11: 1"], a.Ask("11"));

        a.CallReady();
        Assert.Single(room.Accounts.Opened);
        b.CallReady();
        Assert.Equal(2, room.Accounts.Opened.Count);
        Assert.Equal("30 {2: 2, 3: 30}", a.Heard[^1]);
        Assert.False(room.Referee.TakesPlayers);
    }

    [Fact]
    public void A_risk_match_is_won_at_the_goal_and_has_no_time_limit()
    {
        var room = new TestRoom(new LoadedDice("123456", "111255"), new Table { ["C0"] = 500, ["C2"] = false, ["C3"] = 1.5f }, seats: 1);
        var player = room.Join(1);
        room.Timers.Pass(0.9);
        Assert.Empty(player.Heard);
        room.Timers.Pass(0.1);
        Assert.Equal("30 {2: 1, 3: 0}", player.Heard.Single());

        room.Timers.Pass(3600);
        player.Ask("11");
        Assert.Equal(["12 {2: 1500, 4: 1} 15 {2: \"collect\", 3: 1, 4: 1500} 20 {1: 1, 2: 0, 3: False} 27 {1: 2}"], player.Ask("12 123456, 15 collect"));
        player.Ask("11");
        var end = player.Ask("12 11155, 15 collect");
        Assert.Equal("12 {2: 1100, 4: 1} 15 {2: \"collect\", 3: 2, 4: 1100} 27 {1: 4}", end[0]);
        Assert.Equal("50 {1: {0: 0, 1: [2600], 2: 2300, 3: True, 4: 750, 5: 500, 7: 1, 8: 0, 9: 5, 10: 0}}", end[1]);
        Assert.Equal(TestAccounts.Chips + 250, room.Accounts.Read(1).Chips);
    }

    [Fact]
    public void A_risk_match_is_lost_after_its_rounds_or_by_staying_away()
    {
        var room = new TestRoom(new LoadedDice(string.Concat(Enumerable.Repeat("234623", 5))), new Table { ["C0"] = 100, ["C3"] = 2f }, seats: 1);
        var player = room.Join(1);
        room.Timers.Pass(10);
        for (var round = 1; round <= 5; round++)
        {
            player.Ask("11");
            player.Ask("15 dobrix");
        }

        Assert.Equal("50 {1: {0: 0, 1: [-500], 2: 5000, 3: False, 4: 0, 5: 10, 7: 1, 8: 0, 9: 5, 10: 0}}", player.Heard[^1]);

        var other = new TestRoom(new LoadedDice(), new Table { ["C0"] = 100, ["C3"] = 2f }, seats: 1);
        var away = other.Join(1);
        other.Timers.Pass(10);
        away.Drop();
        other.Timers.Pass(60);
        Assert.True(other.Accounts.Booked.Single().HasLeft);
        Assert.Empty(other.Seats);
    }

    [Fact]
    public void A_tournament_match_counts_for_the_standings()
    {
        var chance = new LoadedDice("123456", "111111", "155234");
        var room = new TestRoom(chance, new Table { ["C0"] = 2, ["C5"] = TestEvents.Tournament }, seats: 1);
        var player = room.Join(1);
        room.Timers.Pass(1);
        Assert.Equal(3, room.Accounts.Read(1).PowerDice);
        player.Ask("11");
        player.Ask("12 123456, 11");
        player.Ask("12 111111, 15 collect");
        Assert.Equal(1, player.Properties["rank"]);
        Assert.Equal(5500, ((Table[])room.Properties["leaderboard"]!)[0]["score"]);
        Assert.Equal(["refused 14: 6"], player.Ask("14 AR, 11"));

        room.Timers.Pass(400);
        Assert.StartsWith("50 {1: {1: [2500], 2: True, 3: 2, 4: [{\"rank\": 2", player.Heard[^1]);
        Assert.Equal(TestEvents.Tournament, room.Accounts.Booked.Single().TournamentId);
    }

    [Fact]
    public void Dice_on_marked_places_bring_event_points()
    {
        var room = TestRoom.Duel(
            new LoadedDice("155234", "126"),
            change: office => office with { Events = new TestEvents { Combomania = "skin1" } });
        var (a, b) = (room.Join(1), room.Join(2));
        a.CallReady();
        b.CallReady();
        Assert.Equal("skin1", room.Properties["eventName"]);
        Assert.Equal([2, 2, 2, 0, 0, 0], (int[])a.Properties["eventCombo"]!);
        a.Ask("11");
        a.Ask("12 155, 11");
        Assert.Equal(2, a.Properties["eventPoints"]);
        a.Ask("12 1, 15 collect");
        Assert.Equal(3, a.Properties["eventPoints"]);
        room.Leave(b);
        Assert.Equal(3, room.Accounts.Booked[0].EventPoints);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void Whoever_opened_the_room_each_player_has_the_event_from_his_own_level_on(int newcomer)
    {
        var room = TestRoom.Duel(new LoadedDice(), change: office =>
        {
            ((TestAccounts)office.Accounts).Change(newcomer, account => account with { Level = 1 });
            return office with { Events = new TestEvents { Combomania = "skin1" } };
        });
        var seats = new[] { room.Join(1), room.Join(2) };
        foreach (var seat in seats)
            seat.CallReady();
        Assert.Equal([newcomer != 1, newcomer != 2], seats.Select(seat => seat.Properties.ContainsKey("eventCombo")));
    }
}
