/*
 * Pins down what a room filter accepts: equalities between a property and a whole number, joined
 * by AND, tested against one sample room.
 */
using Protocol.Messages;

namespace Protocol.Tests.Messages;

public sealed class RoomFilterTests
{
    private static readonly Table _room = new() { { "C0", 500 }, { "C1", false }, { "C5", "cup" } };

    /// <summary>
    /// False counts as 0; a missing property or a text does not match 0; an empty filter lets the
    /// room through.
    /// </summary>
    [Theory]
    [InlineData("C0=500 AND C1=0", true)]
    [InlineData("C0=500 AND C1=1", false)]
    [InlineData("C0=100 AND C1=0", false)]
    [InlineData("C2=0", false)]
    [InlineData("C5=0", false)]
    [InlineData("", true)]
    public void Finds_the_rooms_whose_numbers_are_equal(string filter, bool passes) =>
        Assert.Equal(passes, RoomFilter.Parse(filter).Passes(_room));

    [Theory]
    [InlineData("C0=500 OR 1=1")]
    [InlineData("C0=500; DROP TABLE rooms")]
    [InlineData("C0='500'")]
    [InlineData("C0=500 AND ")]
    [InlineData("C0=99999999999999999999")]
    public void Refuses_everything_else(string filter) => Assert.Throws<ProtocolException>(() => RoomFilter.Parse(filter));
}
