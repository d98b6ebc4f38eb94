using Server.Matches;

namespace Server.Tests.Matches;

/// <summary>What a duel brings beside the pot. Player 1 ends with 5000 points, player 2 below 0.</summary>
public sealed class DuelResultTests
{
    [Theory]
    [InlineData(100, "winner", 100, "silver", 1, 20)]
    [InlineData(100, "loser", 50, null, 0, 8)]
    [InlineData(250, "loser", 125, null, 0, 8)]
    [InlineData(10000, "winner", 10000, "golden", 1, 30)]
    [InlineData(0, "winner", 0, null, 0, 0)]
    public void Tables_pay_by_their_settings(int bet, string who, int experience, string? chest, int stars, int seasonPoints)
    {
        var result = Play(bet, _ => { })[who == "winner" ? 0 : 1];
        Assert.Equal((experience, chest, stars, seasonPoints), (result.Experience, result.Chest, result.Stars, result.SeasonPoints));
    }

    [Fact]
    public void Accounts_change_what_is_paid()
    {
        var novice = Play(100, accounts => accounts.Change(1, account => account with { Level = 1, HasRoomForChest = false }))[0];
        Assert.Equal((0, null), (novice.SeasonPoints, novice.Chest));

        var member = Play(1000, accounts =>
        {
            accounts.Change(1, account => account with { VipLevel = 4 });
            accounts.Change(2, account => account with { VipLevel = 5 });
        });
        Assert.Equal((2, 1900), (member[0].Stars, member[0].Chips));
        Assert.Equal(50, member[1].Chips);
    }

    [Theory]
    [InlineData(35, false, 0)]
    [InlineData(35, true, -1)]
    [InlineData(55, false, -1)]
    [InlineData(15, true, 0)]
    public void Defeats_cost_stars_from_the_golden_league_on(int stars, bool hasLostBefore, int change) =>
        Assert.Equal(change, Play(100, accounts => accounts.Change(2, account => account with { Stars = stars, LastGameIsLost = hasLostBefore }))[1].Stars);

    private static List<MatchResult> Play(int bet, Action<TestAccounts> prepare)
    {
        var room = TestRoom.Duel(new LoadedDice("111111"), bet);
        prepare(room.Accounts);
        var (a, b) = (room.Join(1), room.Join(2));
        a.CallReady();
        b.CallReady();
        a.Ask("11");
        a.Ask("12 111111, 14 X2, 15 X2");
        room.Timers.Pass(19 * 32);
        return room.Accounts.Booked;
    }
}
