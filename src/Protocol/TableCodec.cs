using Protocol.Wire;

namespace Protocol;

/// <summary>Turns a table into bytes and back, as messages do.</summary>
public static class TableCodec
{
    public static byte[] Encode(Table table)
    {
        var writer = new MessageWriter();
        writer.Table(table);
        return writer.ToArray();
    }

    /// <exception cref="ProtocolException">The bytes are not exactly one table.</exception>
    public static Table Decode(ReadOnlyMemory<byte> bytes)
    {
        var reader = new MessageReader(bytes);
        var table = reader.Table();
        reader.End();
        return table;
    }
}
