using Game.GameLogic.Game;
using GameLogic;

namespace Rules.Tests;

public class RollTests
{
    [Fact]
    public void OrderDoesNotMatterForEquality()
    {
        Assert.Equal(new Roll("515"), new Roll([1, 5, 5]));
        Assert.Equal(new Roll("515").GetHashCode(), new Roll("155").GetHashCode());
        Assert.NotEqual(new Roll("15"), new Roll("155"));
        Assert.NotEqual(new Roll("115"), new Roll("155"));
        Assert.Equal("{ 1-5-5 }", new Roll("515").ToString());
        Assert.Throws<FormatException>(() => new Roll("1x5"));
    }

    [Fact]
    public void IndicesCoverAllDiceOfItsValues() =>
        Assert.Equal([1, 3, 0], new Roll("115").GetIndicesOf(Die.Row("5131")));

    [Theory]
    [InlineData("111155", Combination.FourOfAKind)]
    [InlineData("112233", Combination.ThreePairs)]
    [InlineData("641235", Combination.Straight)]
    [InlineData("2222", Combination.FourOfAKind)]
    [InlineData("666166", Combination.FiveOfAKind)]
    [InlineData("333333", Combination.SixOfAKind)]
    [InlineData("4x44", Combination.ThreeOfAKind)]
    [InlineData("12", Combination.None)]
    [InlineData("", Combination.None)]
    public void NamesTheStrongestPattern(string digits, Combination expected)
    {
        Assert.Equal(expected, RollCombinationsDetector.DetectCombo(digits));
        if (!digits.Contains('x'))
            Assert.Equal(expected, RollCombinationsDetector.DetectCombo(Die.Row(digits)));
    }

    [Theory]
    [InlineData("1112", "111=1000@0 2=-1@3")]
    [InlineData("155", "1=100@0 5=50@1 5=50@2")]
    [InlineData("1135", "1=100@0 1=100@1 5=50@3 3=-1@2")]
    [InlineData("123456", "123456=1500@0")]
    [InlineData("223366", "223366=750@0")]
    [InlineData("222333", "222=200@0 333=300@3")]
    [InlineData("55555", "55555=1500@0")]
    public void RowsSplitIntoTheirGroups(string row, string expected)
    {
        var items = new List<RowItem>();
        RowCombinations.FillCombinations(new Roll(row), Die.Row(row), items);

        Assert.Equal(expected, string.Join(' ', items.Select(
            item => $"{string.Concat(item.Roll)}={item.Score}@{item.CombinationStartIndex}")));
    }

    private sealed record Die(int Value) : IDie
    {
        public bool IsUsed { get; set; }

        public static List<IDie> Row(string digits) => [.. digits.Select(digit => new Die(digit - '0'))];
    }
}
