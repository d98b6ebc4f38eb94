using Protocol;
using Server.Matches.Play;

namespace Server.Tests.Matches.Play;

public sealed class MatchStateTests
{
    /// <summary>The result tells both players so.</summary>
    [Theory]
    [InlineData(1, 300, 600, 600, 300)]
    [InlineData(1, 900, 0, 0, 900)]
    [InlineData(2, 0, 900, 900, 0)]
    public void Of_equal_totals_the_one_that_was_reached_first_wins(int winner, params int[] turns)
    {
        var match = new MatchState(players: 2, starter: 1, rounds: 2, goal: 0, penalty: 500);
        foreach (var points in turns)
        {
            match.Turn = new Turn { Points = points };
            match.EndTurn(NetworkCodes.ActionToken.Collect);
            match.PassOn();
        }

        Assert.Equal([900, 900], match.Totals);
        Assert.Equal(winner, match.Leader);
    }
}
