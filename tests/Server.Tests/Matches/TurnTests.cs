namespace Server.Tests.Matches;

public sealed class TurnTests
{
    [Fact]
    public void A_turn_is_told_to_both_players()
    {
        var (_, a, b) = TestRoom.RunningDuel("155234", "126");

        Assert.Equal(["11 {2: \"155234\", 3: False} 20 {1: 1, 2: 30, 3: False} 27 {1: 1}"], a.Ask("11"));
        Assert.Equal(["27 {1: 2}"], a.Ask("13 0 1 1"));
        a.Ask("13 1 5 1");
        a.Ask("13 2 5 1");
        Assert.Equal(["12 {2: 200, 4: 1} 11 {2: \"126\", 3: False} 20 {1: 1, 2: 30, 3: False} 27 {1: 5}"], a.Ask("12 155, 11"));
        a.Ask("13 0 1 1");
        Assert.Equal(["12 {2: 100, 4: 2} 15 {2: \"collect\", 3: 1, 4: 300} 20 {1: 2, 2: 30, 3: False} 27 {1: 7}"], a.Ask("12 1, 15 collect"));

        Assert.Equal(
            [
                "11 {2: \"155234\", 3: False} 20 {1: 1, 2: 30, 3: False}",
                "13 {1: 1, 2: 0, 3: 1, 4: 1}",
                "13 {1: 1, 2: 1, 3: 5, 4: 1}",
                "13 {1: 1, 2: 2, 3: 5, 4: 1}",
                "12 {2: 200, 4: 1} 11 {2: \"126\", 3: False} 20 {1: 1, 2: 30, 3: False}",
                "13 {1: 1, 2: 0, 3: 1, 4: 1}",
                "12 {2: 100, 4: 2} 15 {2: \"collect\", 3: 1, 4: 300} 20 {1: 2, 2: 30, 3: False}",
            ],
            b.Heard);
    }

    [Fact]
    public void A_cancelled_loss_is_rolled_again_with_as_many_dice()
    {
        var (room, a, _) = TestRoom.RunningDuel("155234", "246", "115", "223344");
        a.Ask("11");
        Assert.Equal(["12 {2: 200, 4: 1} 11 {2: \"246\", 3: True} 20 {1: 1, 2: 30, 3: False} 27 {1: 2}"], a.Ask("12 155, 11"));

        Assert.Equal(["14 {2: \"-F\"} 20 {1: 1, 2: 30, 3: False} 27 {1: 3}"], a.Ask("14 -F"));
        Assert.Equal(4, a.Properties["balance2"]);
        Assert.Equal(["11 {2: \"115\", 3: False} 20 {1: 1, 2: 30, 3: False} 27 {1: 4}"], a.Ask("11"));
        Assert.Equal(["12 {2: 250, 4: 2} 11 {2: \"223344\", 3: False} 20 {1: 1, 2: 30, 3: False} 27 {1: 5}"], a.Ask("12 115, 11"));
        Assert.Equal(["12 {2: 750, 4: 1} 15 {2: \"collect\", 3: 1, 4: 1200} 20 {1: 2, 2: 30, 3: False} 27 {1: 6}"], a.Ask("12 223344, 15 collect"));
        Assert.Equal(4, room.Accounts.Read(1).PowerDice);
    }

    [Fact]
    public void An_additional_roll_brings_all_dice_back_and_keeps_the_points()
    {
        var (_, a, b) = TestRoom.RunningDuel("155234", "123466", "246", "115234");
        a.Ask("11");

        Assert.Equal(
            ["12 {2: 200, 4: 1} 14 {2: \"AR\"} 11 {2: \"123466\", 3: False} 20 {1: 1, 2: 30, 3: False} 27 {1: 2}"],
            a.Ask("12 155, 14 AR, 11"));
        Assert.Equal(["12 {2: 100, 4: 1} 15 {2: \"collect\", 3: 1, 4: 300} 20 {1: 2, 2: 30, 3: False} 27 {1: 3}"], a.Ask("12 1, 15 collect"));
        Assert.DoesNotContain(b.Heard, line => line.Contains("27"));
    }

    [Fact]
    public void Doubled_points_end_the_turn()
    {
        var (_, a, b) = TestRoom.RunningDuel("155234", "234623", "155234");
        a.Ask("11");
        Assert.Equal(
            ["12 {2: 200, 4: 1} 14 {2: \"X2\"} 15 {2: \"X2\", 3: 1, 4: 400} 20 {1: 2, 2: 30, 3: False} 27 {1: 2}"],
            a.Ask("12 155, 14 X2, 15 X2"));

        b.Ask("11");
        Assert.Equal(["15 {2: \"dobrix\", 3: 1, 4: 0} 20 {1: 1, 2: 30, 3: True} 27 {1: 2}"], b.Ask("15 dobrix"));
    }

    [Fact]
    public void Time_runs_out_later_than_the_player_is_told()
    {
        var (room, a, b) = TestRoom.RunningDuel("155234", "155234");
        room.Timers.Pass(41.9);
        Assert.Empty(b.Heard);
        room.Timers.Pass(0.2);
        Assert.Equal("15 {2: \"dobrix\", 3: 1, 4: 0} 20 {1: 2, 2: 30, 3: False}", Assert.Single(b.Heard));
        Assert.Equal(b.Heard, a.Heard);

        b.Ask("11");
        room.Timers.Pass(31.9);
        b.Ask("13 0 1 1");
        room.Timers.Pass(0.2);
        Assert.Equal("15 {2: \"dobrix\", 3: 1, 4: 0} 20 {1: 1, 2: 30, 3: True}", b.Heard[^1]);
        Assert.Equal("refused 12: 2", b.Ask("12 1, 11")[0]);
    }

    [Fact]
    public void Every_third_loss_in_a_row_costs_more()
    {
        var (room, a, _) = TestRoom.RunningDuel();
        room.Timers.Pass(20 * 32 + 10);

        var scores = a.Heard.Where(line => line.StartsWith("15") && line.Contains("20 {1: 2")).Select(line => line.Split("4: ")[1].Split('}')[0]);
        Assert.Equal("0 0 -500 0 0 -1000 0 0 -1500 0", string.Join(' ', scores));
    }
}
