using System.Text;

namespace Client.Tests.Core.Utility;

public class ExtensionsTests
{
    [Theory]
    [InlineData(-5, "-5")]
    [InlineData(999, "999")]
    [InlineData(1000, "1K")]
    [InlineData(1250, "1.3K")]
    [InlineData(999_999, "1000K")]
    [InlineData(1_500_000, "1.5M")]
    [InlineData(int.MaxValue, "2.1B")]
    public void Counts_are_written_short(int count, string expected) => Assert.Equal(expected, count.KMBMaker());

    [Theory]
    [InlineData(5, "5")]
    [InlineData(1234567.891, "1 234 567.89")]
    public void Numbers_are_written_in_groups(double number, string expected) =>
        Assert.Equal(expected, Extensions.NumberStringFormat.GetInstance().GetNumberStringFormat(number));

    [Theory]
    [InlineData(0, "00:00")]
    [InlineData(3599, "59:59")]
    [InlineData(86399, "23h 59m")]
    [InlineData(172740, "1d 23h")]
    public void Times_are_written_by_their_two_largest_parts(int seconds, string expected)
    {
        using var client = new TestClient();
        var text = client.Game.Run(() => TimeSpan.FromSeconds(seconds).TimerTextFormatter());
        Assert.Equal(expected, text);
    }

    [Fact]
    public void Types_are_named_as_in_code()
    {
        Assert.Equal("Dictionary<int, List<string>>", typeof(Dictionary<int, List<string>>).GetFriendlyName());
        Assert.Equal("int[]", typeof(int[]).GetFriendlyName());
        Assert.Equal("StringBuilder", typeof(StringBuilder).GetFriendlyName());
    }

    [Fact]
    public void A_long_text_comes_in_pieces()
    {
        Assert.Equal([1024, 1024, 452], new string('x', 2500).SplitIntoChunks(1024).Select(piece => piece.Length));
        Assert.Empty("".SplitIntoChunks(1024));
    }

    [Theory]
    [InlineData(0, 10, 5, 10, "[0, 4]")]
    [InlineData(5, 10, 0, 8, "[8, 14]")]
    [InlineData(0, 10, 20, 5, "[0, 9]")]
    public void A_range_loses_what_another_covers(int start, int length, int otherStart, int otherLength, string expected) =>
        Assert.Equal(expected, new RangeInt(start, length).Subtract(new RangeInt(otherStart, otherLength)).ToString());

    [Theory]
    [InlineData(0.9995f, 1, true)]
    [InlineData(0.998f, 0.998f, false)]
    public void Only_a_group_that_is_wholly_there_takes_touches(float alpha, float expected, bool takesInput)
    {
        var group = new Group();
        group.SetAlphaAndRaycast(alpha);
        Assert.Equal((expected, takesInput), (group.Alpha, group.TakesInput));
    }
}
