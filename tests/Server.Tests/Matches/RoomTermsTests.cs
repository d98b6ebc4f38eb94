using Protocol;
using Server.Matches;

namespace Server.Tests.Matches;

public sealed class RoomTermsTests
{
    private readonly TestAccounts _accounts = new();

    [Theory]
    [InlineData(100, 190)]
    [InlineData(250, 475)]
    [InlineData(500, 950)]
    [InlineData(1000, 1900)]
    [InlineData(2500, 4750)]
    [InlineData(5000, 9500)]
    [InlineData(10000, 19000)]
    [InlineData(25000, 47500)]
    public void Duels_pay_what_their_tables_promise(int bet, int prize) =>
        Assert.Equal($"{{\"C0\": {bet}, \"C1\": False, \"logicName\": \"dobrix\", \"bank\": {prize}, \"goal\": 0, \"maxRounds\": 10, \"action_timeout\": 30}}", Ask(2, ("C0", bet), ("C1", false)));

    [Theory]
    [InlineData(1.5f, false, 750, 2300)]
    [InlineData(2f, true, 1000, 5000)]
    [InlineData(8f, null, 4000, 8000)]
    [InlineData(30f, false, 15000, 5700)]
    public void Risk_tables_set_a_goal(float multiplier, bool? powerDice, int prize, int goal) =>
        Assert.Equal(
            $"{{\"C0\": 500, \"C2\": {powerDice ?? true}, \"C3\": {multiplier}, \"logicName\": \"dobrix\", \"bank\": {prize}, \"goal\": {goal}, \"maxRounds\": 5, \"action_timeout\": 0}}",
            Ask(1, ("C0", 500), ("C3", multiplier), ("C2", powerDice)));

    [Fact]
    public void Tournaments_have_their_own_stake_and_no_power_dice()
    {
        Assert.StartsWith(
            $"{{\"C0\": 2, \"C5\": \"{TestEvents.Tournament}\", \"logicName\": \"dobrix\", \"bank\": 0, \"goal\": 0, \"maxRounds\": 10, \"action_timeout\": 30, \"C2\": False, \"currency\": 3, \"leaderboard\": [",
            Ask(1, ("C0", 2), ("C5", TestEvents.Tournament)));
        Assert.Equal("GAME_NOT_STARTED", Ask(1, ("C0", 2), ("C5", "over")));
        _accounts.Change(1, account => account with { PowerDice = 1 });
        Assert.Equal("NOT_ENOUGH_MONEY", Ask(1, ("C0", 2), ("C5", TestEvents.Tournament)));
    }

    [Fact]
    public void A_table_and_a_multiplier_are_closed_to_players_below_their_levels()
    {
        _accounts.Change(1, account => account with { Level = 4 });
        Assert.Equal("LEVEL_TOO_LOW", Ask(2, ("C0", 500)));
        Assert.Equal("LEVEL_TOO_LOW", Ask(1, ("C0", 500), ("C3", 2f)));
        Assert.StartsWith("{", Ask(2, ("C0", 250)));
        Assert.StartsWith("{", Ask(1, ("C0", 100), ("C3", 2f)));
        Assert.Equal("LEVEL_TOO_LOW", Ask(1, ("C0", 100), ("C3", 8f)));
    }

    [Fact]
    public void Rooms_that_no_table_offers_are_refused()
    {
        Assert.Equal("BAD_ROOM", Ask(2, ("C0", 101)));
        Assert.Equal("BAD_ROOM", Ask(2, ("C0", "100")));
        Assert.Equal("BAD_ROOM", Ask(1, ("C0", 100), ("C3", 3f)));
        Assert.Equal("BAD_ROOM", Ask(2, ("C0", 2), ("C5", TestEvents.Tournament)));
        Assert.Equal("BAD_ROOM", Ask(1, ("C0", 0), ("C5", TestEvents.Tournament)));
        _accounts.Change(1, account => account with { Chips = 99 });
        Assert.Equal("NOT_ENOUGH_MONEY", Ask(2, ("C0", 100)));
    }

    private string Ask(int seats, params (string Key, object? Value)[] properties)
    {
        var runs = new TestEvents();
        var office = new Office(TestRoom.Settings, _accounts, runs, runs, new TestTimers(), new LoadedDice(), ComputerJoinsAfter: null);
        var asked = new Table();
        foreach (var (key, value) in properties)
            asked[key] = value;
        var terms = new Referees(office).Terms(asked, seats, accountId: 1);
        return terms.Refusal ?? terms.Properties.ToString();
    }
}
