using GameLogic;

namespace Rules.Tests;

public class ScoringTests
{
    /// <summary>What one face is worth alone and as a group of three, four, five and six; the score board on paper.</summary>
    private static readonly Dictionary<char, int[]> ScoreBoard = new()
    {
        ['1'] = [100, 200, 1000, 2000, 3000, 4000],
        ['2'] = [0, 0, 200, 400, 600, 800],
        ['3'] = [0, 0, 300, 600, 900, 1200],
        ['4'] = [0, 0, 400, 800, 1200, 1600],
        ['5'] = [50, 100, 500, 1000, 1500, 2000],
        ['6'] = [0, 0, 600, 1200, 1800, 2400],
    };

    [Fact]
    public void EveryRollScoresAsTheBoardSays()
    {
        var genActions = new GenActions(new Dice());
        var checkedRolls = 0;
        foreach (var digits in AllRolls())
        {
            var roll = new Roll(digits);
            Assert.True(OnPaper(digits) == genActions.ValidScore(roll), digits);
            Assert.True(genActions.GenerateActions(roll).Count == 0 == Scoring.IsDobrix(roll), digits);
            checkedRolls++;
        }

        Assert.Equal(55_986, checkedRolls);
    }

    [Theory]
    [InlineData("", 0)]
    [InlineData("123456", 1500)]
    [InlineData("223366", 750)]
    [InlineData("222233", 0)]
    [InlineData("111111", 4000)]
    [InlineData("55551", 1100)]
    [InlineData("222333", 500)]
    [InlineData("115", 250)]
    [InlineData("2", 0)]
    public void KnownRolls(string digits, int score) => Assert.Equal(score, Scoring.Of(new Roll(digits)));

    private static int OnPaper(string digits)
    {
        var sorted = string.Concat(digits.Order());
        if (sorted == "123456")
            return 1500;
        if (sorted.Length == 6 && sorted[0] == sorted[1] && sorted[2] == sorted[3] && sorted[4] == sorted[5]
            && sorted[1] != sorted[2] && sorted[3] != sorted[4])
            return 750;
        var score = 0;
        foreach (var (face, worth) in ScoreBoard)
        {
            var count = digits.Count(digit => digit == face);
            if (count > 0 && worth[count - 1] == 0)
                return 0;
            score += count > 0 ? worth[count - 1] : 0;
        }

        return score;
    }

    private static IEnumerable<string> AllRolls()
    {
        string[] rolls = [""];
        for (var dice = 1; dice <= 6; dice++)
        {
            rolls = [.. rolls.SelectMany(roll => "123456".Select(face => roll + face))];
            foreach (var roll in rolls)
                yield return roll;
        }
    }
}
