namespace Server.Tests.Matches;

/// <summary>Refused requests: the player is told why, gets the true state where he would wait for an answer, and nothing has changed.</summary>
public sealed class RefusalTests
{
    private const string Roll = "11";
    private const string LostRoll = "11; 12 155, 11";
    private const string Cancelled = "11; 12 155, 11; 14 -F";

    [Theory]
    [InlineData("12 155, 11", "", 12, 3)]
    [InlineData("15 dobrix", "", 15, 3)]
    [InlineData("14 -F", Roll, 14, 3)]
    [InlineData("11", Roll, 11, 3)]
    [InlineData("11, 11", "", 11, 3)]
    [InlineData("11, 12 1, 11", "", 12, 3)]
    [InlineData("12 155", Roll, 12, 3)]
    [InlineData("12 15, 14 AR", Roll, 14, 3)]
    [InlineData("15 collect", Roll, 15, 3)]
    [InlineData("15 X2", Roll, 15, 3)]
    [InlineData("12 1555, 11", Roll, 12, 4)]
    [InlineData("12 152, 11", Roll, 12, 4)]
    [InlineData("12 666, 11", Roll, 12, 4)]
    [InlineData("12 , 11", Roll, 12, 4)]
    [InlineData("12 1x, 11", Roll, 12, 4)]
    [InlineData("13 0 5 1", Roll, 13, 4)]
    [InlineData("13 6 1 1", Roll, 13, 4)]
    [InlineData("12 155, 15 collect", Roll, 15, 5)]
    [InlineData("12 1, 14 X2, 15 X2", Roll, 14, 5)]
    [InlineData("12 155, 14 XX, 11", Roll, 14, 9)]
    [InlineData("99", Roll, 16, 9)]
    [InlineData("15 collect", LostRoll, 15, 3)]
    [InlineData("15 collect", Cancelled, 15, 5)]
    [InlineData("14 -F", Cancelled, 14, 7)]
    public void Change_nothing(string request, string before, int code, int error)
    {
        var (_, a, b) = TestRoom.RunningDuel("155234", "246");
        foreach (var step in before.Split("; ", StringSplitOptions.RemoveEmptyEntries))
            a.Ask(step);
        var state = State(a);
        b.Forget();

        var told = a.Ask(request);

        Assert.Equal($"refused {code}: {error}", told[0]);
        Assert.Equal(code is 13 or 14 ? 1 : 2, told.Count);
        Assert.Equal(state, State(a));
        Assert.Empty(b.Heard);
    }

    [Fact]
    public void Out_of_turn_twice_or_after_the_end()
    {
        var (room, a, b) = TestRoom.RunningDuel("155234", "246");
        Assert.Equal("refused 11: 2", b.Ask("11")[0]);
        a.Ask(7, "11");
        Assert.Equal("refused 12: 3", a.Ask(8, "12 15, 12 5, 11")[0]);
        a.Ask(9, "13 0 1 1");
        Assert.Equal(["refused 13: 3"], a.Ask(9, "13 0 1 1"));

        room.Timers.Pass(10);
        room.Leave(b);
        Assert.Equal(["refused 11: 1"], a.Ask(10, "11"));
    }

    [Fact]
    public void Power_dice_are_counted_and_may_be_forbidden()
    {
        var (room, a, _) = TestRoom.RunningDuel("155234", "246", "155");
        room.Accounts.Change(1, account => account with { PowerDice = 1 });
        a.Ask("11");
        a.Ask("12 155, 11");
        a.Ask("14 -F");
        a.Ask("11");
        Assert.Equal(["refused 14: 8"], a.Ask("12 155, 14 AR, 11"));
        Assert.Equal(0, room.Accounts.Read(1).PowerDice);

        var risk = new TestRoom(new LoadedDice("155234"), new() { ["C0"] = 100, ["C2"] = false, ["C3"] = 2f }, seats: 1);
        var alone = risk.Join(1);
        risk.Timers.Pass(1);
        alone.Ask("11");
        Assert.Equal(["refused 14: 6"], alone.Ask("12 155, 14 AR, 11"));
    }

    [Fact]
    public void Unreadable_content_is_refused_as_a_whole()
    {
        var (_, a, _) = TestRoom.RunningDuel();
        a.Raise(new() { [0] = (short)16, [1] = "what?" });
        a.Raise([]);
        Assert.Equal(2, a.Heard.Count(line => line == "refused 16: 9"));
    }

    // Without the id of the last request, which a refused one changes too.
    private static string State(TestSeat seat)
    {
        seat.AskForSnapshot();
        return seat.Heard[^1].Split("2: ", 2)[1];
    }
}
