using GameLogic;

namespace Rules.Tests;

public class GenActionsTests
{
    private readonly GenActions _genActions = new(new Dice());

    [Theory]
    [InlineData("115234", "1=100/5 5=50/5 11=200/4 15=150/4 115=250/3")]
    [InlineData("11523", "1=100/4 5=50/4 11=200/3 15=150/3 115=250/2")]
    [InlineData("234623", "")]
    [InlineData("111111", "1=100/5 11=200/4 111=1000/3 1111=2000/2 11111=3000/1 111111=4000/6")]
    public void OffersEveryScoringSetOnce(string roll, string expected)
    {
        var offered = _genActions.GenerateActions(new Roll(roll))
            .Select(action => $"{string.Concat(action.Combination)}={action.ScoreToAdd}/{action.DiceToRoll}");

        Assert.Equal(expected, string.Join(' ', offered));
    }

    [Theory]
    [InlineData("552234", "55")]
    [InlineData("155555", "155555")]
    [InlineData("222155", "222155")]
    [InlineData("223366", "223366")]
    public void SuggestsTheBestSetWithTheFewestDice(string roll, string suggested) =>
        Assert.Equal(new Roll(suggested), GenActions.MaxAction(_genActions.GenerateActions(new Roll(roll))).Combination);

    [Fact]
    public void CallersCannotSpoilWhatTheNextOneGets()
    {
        var roll = new Roll("115");
        _genActions.GenerateActions(roll).Clear();
        roll.Add(2);

        Assert.Equal(5, _genActions.GenerateActions(new Roll("511")).Count);
    }
}
