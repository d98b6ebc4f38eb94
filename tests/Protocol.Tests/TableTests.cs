namespace Protocol.Tests;

public sealed class TableTests
{
    [Fact]
    public void A_key_of_another_type_finds_nothing()
    {
        var table = NetworkRequestBuilder.ByteKeyed(7, true);

        Assert.Equal(2, table.Count);
        Assert.Equal(7, table[HashtableKeys.Byte0]);
        Assert.Equal(true, table[(byte)1]);
        Assert.Null(table[(object)0]);
        Assert.Null(table[(object)(short)0]);
    }

    [Fact]
    public void A_value_is_read_by_its_exact_type_only()
    {
        var table = NetworkRequestBuilder.ByteKeyed((short)7);

        Assert.Equal(7, table.Get<short>(0));
        Assert.False(table.TryGet(0, out int _));
        Assert.Contains("Int32", Assert.Throws<ProtocolException>(() => table.Get<int>(0)).Message);
        Assert.Throws<ProtocolException>(() => table.Get<short>(1));
    }

    [Fact]
    public void What_could_not_travel_is_refused_where_it_is_written()
    {
        var table = new Table();

        Assert.Throws<ArgumentException>(() => table[(object)0] = "an int as key");
        Assert.Throws<ArgumentException>(() => table[0] = 1u);
        Assert.Throws<ArgumentException>(() => table[0] = DayOfWeek.Monday);
        Assert.Throws<InvalidOperationException>(() => Table.Empty[0] = 1);
        Assert.Empty(table);
    }

    /// <summary>Beyond some entries they are found in another way.</summary>
    [Theory]
    [InlineData(5)]
    [InlineData(200)]
    public void Entries_keep_their_order_and_are_found_whatever_came_and_went(byte count)
    {
        var table = new Table();
        for (byte key = 0; key < count; key++)
            table.Add(key, (int)key);

        Assert.Throws<ArgumentException>(() => table.Add(3, 0));
        Assert.True(table.Remove((byte)1));
        Assert.False(table.Remove((byte)1));
        table["name"] = "new";
        table[2] = -2;
        table.Add(1, -1);

        Assert.Equal([(byte)0, .. Enumerable.Range(2, count - 2).Select(key => (object)(byte)key), "name", (byte)1], table.Keys);
        Assert.Equal((0, -1, -2, 4, "new"), (table[0], table[1], table[2], table[4], table["name"]));
        table.Clear();
        Assert.False(table.ContainsKey(0));
        Assert.Empty(table);
    }

    [Fact]
    public void A_log_shows_what_a_table_holds()
    {
        var table = new Table { { 0, (short)16 }, { 1, new Table { { "cup", null }, { "dice", "ruby" } } }, { 2, new short[] { 12, 11 } } };

        Assert.Equal("""{0: 16, 1: {"cup": null, "dice": "ruby"}, 2: [12, 11]}""", table.ToString());
    }
}
