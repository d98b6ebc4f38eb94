using Protocol;
using Server.Matches;
using Server.Settings;

namespace Server.Tests.Matches;

public sealed class ComputerOpponentTests
{
    [Theory]
    [InlineData(100, false, 4.0, 4.0)]
    [InlineData(0, false, 4.0, 1.0)]
    [InlineData(100, true, 4.0, null)]
    [InlineData(100, false, null, null)]
    public void Joins_who_is_alone_too_long(int bet, bool isForFriend, double? patience, double? joins)
    {
        var room = new TestRoom(
            new SeededChance(1),
            new Table { ["C0"] = bet, ["C1"] = isForFriend },
            seats: 2,
            office => office with { ComputerJoinsAfter = patience is { } seconds ? TimeSpan.FromSeconds(seconds) : null });
        room.Join(1);

        room.Timers.Pass((joins ?? 60) - 0.1);
        Assert.Single(room.Seats);
        room.Timers.Pass(0.1);
        Assert.Equal(joins is null ? 1 : 2, room.Seats.Count);
    }

    [Fact]
    public void Joins_at_once_where_nobody_else_could_come()
    {
        var room = new TestRoom(new SeededChance(1), new Table { ["C0"] = 100 }, seats: 2, office => office with
        {
            ComputerJoinsAfter = TimeSpan.FromSeconds(4),
            ComputerJoinsOnlyPlayerAfter = () => TimeSpan.FromSeconds(1),
        });
        room.Join(1);
        room.Timers.Pass(1);
        Assert.Equal(2, room.Seats.Count);
    }

    [Fact]
    public void Never_wears_the_players_own_face()
    {
        var faces = new HashSet<object?>();
        for (var seed = 0; seed < 60; seed++)
        {
            var room = WithComputers(seed);
            room.Accounts.Change(1, account => account with { Avatar = "asset:/avatars/cat.png" });
            room.Join(1);
            room.Timers.Pass(4);
            faces.Add(room.Seats[1].Properties[PlayerCustomPropertyNames.Avatar]);
        }
        Assert.Equal(TestRoom.Settings.Avatars.Avatars.Count - 1, faces.Count);
        Assert.DoesNotContain("asset:/avatars/cat.png", faces);
    }

    [Fact]
    public void Gives_way_to_people()
    {
        var room = WithComputers(1);
        room.Join(1);
        room.Timers.Pass(3);
        var b = room.Join(2);
        room.Timers.Pass(10);
        Assert.Equal([1, 2], room.Seats.Select(seat => seat.AccountId));

        room.Leave(b);
        room.Timers.Pass(4);
        Assert.Equal(-1, room.Seats[1].AccountId);
        room.Leave(room.Seats[0]);
        Assert.Empty(room.Seats);
    }

    [Fact]
    public void Stops_in_the_middle_of_a_move_when_it_is_left_alone()
    {
        for (var seed = 0; seed < 40; seed++)
        {
            var room = WithComputers(seed);
            var seat = room.Join(1);
            room.Timers.Pass(4);
            seat.CallReady();
            room.Timers.Pass(4 + seed * 0.25);
            room.Leave(seat);
            room.Timers.Pass(60);
            Assert.Empty(room.Seats);
        }
    }

    [Fact]
    public void Plays_whole_matches_by_the_rules_and_wants_more()
    {
        for (var seed = 0; seed < 100; seed++)
        {
            var room = WithComputers(seed);
            room.Accounts.Change(1, account => account with { OpponentMark = seed });
            var player = new ScriptedPlayer(room, 1, seed);
            room.Timers.Pass(4);
            var refused = new List<(short, int)>();
            room.Seats[1].Refused += (request, error) => refused.Add((request, error));

            for (var match = 1; match <= 2; match++)
            {
                player.Seat.CallReady();
                room.Timers.Pass(2);
                Assert.Equal(match, room.Accounts.Opened.Count);
                while (player.Mirror.Result is null)
                {
                    Assert.True(room.Timers.RunNext());
                    player.Check();
                }
            }

            Assert.Empty(refused);
            Assert.Equal(TestAccounts.Chips - 200 + room.Accounts.Booked.Sum(result => result.Chips), room.Accounts.Read(1).Chips);
            room.Timers.Pass(30);
            Assert.Single(room.Seats);
        }
    }

    [Fact]
    public void Moves_at_the_pace_of_a_person()
    {
        var room = WithComputers(3);
        var player = room.Join(1);
        room.Timers.Pass(4);
        player.CallReady();
        var told = new List<(TimeSpan Time, string What)>();
        player.Received += (_, _) => told.Add((room.Timers.Now, player.Heard[^1][..2]));
        room.Timers.Pass(60);

        Assert.Contains(told, one => one.What == "11");
        foreach (var (before, after) in told.Zip(told.Skip(1)))
            Assert.True(after.Time - before.Time >= TimeSpan.FromSeconds(before.What == "11" ? 2.2 : 0.45));
    }

    [Fact]
    public void Follows_the_players_results()
    {
        var room = WithComputers(5);
        var player = new ScriptedPlayer(room, 1, 5);
        room.Timers.Pass(4);
        player.Seat.CallReady();
        room.Timers.Pass(10);
        room.Leave(player.Seat);
        Assert.Equal(10, room.Accounts.Read(1).OpponentMark);

        var (people, _, b) = TestRoom.RunningDuel();
        people.Leave(b);
        Assert.All(people.Accounts.Booked, result => Assert.Equal(20, result.OpponentMark));
    }

    private static TestRoom WithComputers(int seed) => TestRoom.Duel(
        new SeededChance(seed),
        change: office => office with { ComputerJoinsAfter = TimeSpan.FromSeconds(4) });
}
