using Protocol.Wire;

namespace Protocol.Tests;

public sealed class TableCodecTests
{
    public static TheoryData<object?> Values => new()
    {
        null,
        true,
        false,
        (byte)200,
        short.MinValue,
        int.MaxValue,
        long.MinValue,
        0.1f,
        float.NaN,
        -0.1d,
        "",
        "Игрок 1, příliš žluťoučký 🎲",
        new Table(),
        new Table { { 0, 1 }, { "0", 2 } },
        Array.Empty<bool>(),
        new[] { true, false },
        new byte[] { 0, 255 },
        new short[] { -1, 300 },
        new[] { -1, 70_000 },
        new[] { long.MaxValue },
        new[] { 1.5f },
        new[] { 1.5d },
        new[] { "a", "" },
        new Table[] { new(), new() { { 0, (short)12 } } },
        new byte[][] { [], [1, 2] },
        new short[][] { [3], [] },
        new int[][] { [], [50, 100], [7] },
    };

    [Theory]
    [MemberData(nameof(Values))]
    public void Every_value_comes_back_with_its_exact_type(object? value)
    {
        var table = new Table { { 5, value }, { "name", value } };

        var copy = TableCodec.Decode(TableCodec.Encode(table));

        Assert.NotSame(table, copy);
        Assert.Equal([(byte)5, "name"], copy.Keys);
        foreach (var back in copy.Values)
        {
            Assert.Equal(value?.GetType(), back?.GetType());
            Assert.Equal(value, back);
        }
    }

    public static TheoryData<string, byte[]> Damaged => new()
    {
        { "ends too early", [1, 2, 0, 4, 1, 0] },
        { "unknown type", [1, 2, 0, 99] },
        { "only bytes and texts are keys", [1, 4, 0, 0, 0, 0, 0] },
        { "one key twice", [2, 2, 7, 0, 2, 7, 0] },
        { "holds 2", [1, 2, 0, 1, 2] },
        { "not UTF-8", [1, 2, 0, 8, 1, 0xff] },
        { "follow the end", [0, 0] },
        { "values are announced", [1, 2, 0, 20, 0xff, 0xff, 0xff, 0x7f] },
        { "longer than any message", [0xff, 0xff, 0xff, 0xff, 0x01] },
    };

    [Theory]
    [MemberData(nameof(Damaged))]
    public void Damaged_bytes_are_refused_with_the_reason(string reason, byte[] bytes) =>
        Assert.Contains(reason, Assert.Throws<ProtocolException>(() => TableCodec.Decode(bytes)).Message);

    [Fact]
    public void Tables_lie_in_tables_only_so_deep()
    {
        var outermost = Nested(Limits.Depth);

        Assert.Equal(outermost.ToString(), TableCodec.Decode(TableCodec.Encode(outermost)).ToString());
        Assert.Throws<InvalidOperationException>(() => TableCodec.Encode(Nested(Limits.Depth + 1)));

        byte[] tooDeep = [.. Enumerable.Repeat<byte[]>([1, 2, 0, 9], Limits.Depth).SelectMany(bytes => bytes), 0];
        Assert.Contains("deep", Assert.Throws<ProtocolException>(() => TableCodec.Decode(tooDeep)).Message);
    }

    [Fact]
    public void Few_bytes_cannot_fill_the_memory_with_tables()
    {
        byte[] emptyTables = [1, 2, 0, 25, 0x80, 0x80, 0x06, .. new byte[0x18000]];
        long before = GC.GetAllocatedBytesForCurrentThread();

        Assert.Throws<ProtocolException>(() => TableCodec.Decode(emptyTables));

        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 4_000_000);
    }

    private static Table Nested(int levels) => levels == 1 ? new Table() : new Table { { 0, Nested(levels - 1) } };
}
