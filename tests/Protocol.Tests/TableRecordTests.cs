using System.Reflection;
using Protocol.Settings;

namespace Protocol.Tests;

public class TableRecordTests
{
    private enum Colour { Red = 3 }

    [Fact]
    public void A_record_is_the_same_on_the_other_side()
    {
        var sent = new Everything(
            7,
            "seven",
            [new Part(Colour.Red, 2)],
            new Size(3, 4),
            new Dictionary<string, string> { ["b"] = "1", ["a"] = "2" },
            new StoreCategory(1, "kept", 2, 3),
            [new StoreCategory(4, "each", 5, 6)],
            true);

        var table = TableRecord.ToTable(sent);
        Assert.Equal("""{0: 7, 1: "seven", 2: [{0: 3, 5: 2}], 3: [3, 4], 4: {"b": "1", "a": "2"}, 6: "{"Id":1,"Name":"kept","CountInRow":2,"SectionIndex":3}", 8: ["{"Id":4,"Name":"each","CountInRow":5,"SectionIndex":6}"], 9: True}""", table.ToString());

        var read = TableRecord.Read<Everything>(TableCodec.Decode(TableCodec.Encode(table)));
        Assert.Equal((7, "seven", new Part(Colour.Red, 2), new Size(3, 4)), (read.Number, read.Name, read.Parts[0], read.Size));
        Assert.Equal(["b", "a"], read.Names.Keys);
        Assert.Equal(("kept", 2, "each"), (read.Shelf.Name, read.Shelf.CountInRow, read.Shelves[0].Name));
        Assert.Equal((true, null), (read.IsThere, read.Missing));
    }

    [Theory]
    [InlineData(0, null, "Everything.Number (key 0) is missing.")]
    [InlineData(0, 7L, "Everything.Number (key 0): It should be Int32 and is Int64.")]
    [InlineData(2, new[] { 1 }, "Everything.Parts (key 2): It should be Table[] and is Int32[].")]
    [InlineData(3, new[] { 1 }, "Everything.Size (key 3): It should hold 2 values and holds 1.")]
    [InlineData(6, "{", "Everything.Shelf (key 6): It is no StoreCategory: ")]
    [InlineData(6, "{}", "Everything.Shelf (key 6): It is no StoreCategory: ")]
    [InlineData(6, "null", "Everything.Shelf (key 6): It says no StoreCategory.")]
    public void What_cannot_be_read_is_named(byte key, object? value, string error)
    {
        var table = TableRecord.ToTable(new Everything(7, "", [], default, new Dictionary<string, string>(), new StoreCategory(0, "", 0, 0), [], null));
        table[key] = value;

        Assert.StartsWith(error, Assert.Throws<ProtocolException>(() => TableRecord.Read<Everything>(table)).Message, StringComparison.Ordinal);
    }

    /// <summary>The published program can't look up how a record is written, so code for it is made at build time.</summary>
    [Fact]
    public void Every_record_that_travels_as_a_text_has_its_line()
    {
        foreach (var type in typeof(TableRecord).Assembly.GetTypes())
            foreach (var parameter in type.GetConstructors().SelectMany(one => one.GetParameters()))
                if (parameter.GetCustomAttribute<JsonAttribute>() is { } json)
                    Assert.NotNull(MessageJson.Shared.GetTypeInfo(json.Each ? parameter.ParameterType.GetGenericArguments()[0] : parameter.ParameterType));
    }

    [Fact]
    public void What_happened_in_a_match_stands_under_the_first_key()
    {
        var table = TableRecord.ToTable(new Happened(5));
        Assert.Equal("{0: 9, 1: 5}", table.ToString());
        Assert.Equal(5, TableRecord.Read<Happened>(table).Score);
    }

    [Theory]
    [InlineData((byte)7, 7)]
    [InlineData(7L, 7)]
    [InlineData(1L << 40, null)]
    [InlineData("7", null)]
    public void Some_numbers_may_come_in_any_width(object sent, int? read)
    {
        var table = new Table { [0] = sent };
        if (read is { } number)
            Assert.Equal(number, TableRecord.Read<Loose>(table).Number);
        else
            Assert.Throws<ProtocolException>(() => TableRecord.Read<Loose>(table));
    }

    private sealed record Everything(
        int Number,
        string Name,
        IReadOnlyList<Part> Parts,
        Size Size,
        IReadOnlyDictionary<string, string> Names,
        [Key(6)] [Json] StoreCategory Shelf,
        [Key(8)] [Json(Each = true)] IReadOnlyList<StoreCategory> Shelves,
        [Key(9)] bool? IsThere = null,
        [Key(10)] string? Missing = null);

    private sealed record Part(Colour Colour, [Key(5)] int Count);

    [Row]
    private readonly record struct Size(int Width, int Height);

    private sealed record Loose([AnyWidth] int Number);

    [Event(10, Action = 9)]
    private sealed record Happened(int Score);
}
