using System.Buffers.Binary;
using System.Text;

namespace Protocol.Wire;

/// <summary>
/// Reads what <see cref="MessageWriter"/> wrote. The bytes may come from anybody: no length is believed before the
/// bytes for it are there, and whatever is not known ends in a <see cref="ProtocolException"/>.
/// </summary>
internal sealed class MessageReader(ReadOnlyMemory<byte> bytes)
{
    private static readonly UTF8Encoding _utf8 = new(encoderShouldEmitUTF8Identifier: false, throwOnInvalidBytes: true);

    private int _at;
    private int _depth;
    private int _objects;

    public byte Byte() => Take(1)[0];

    public bool Bool() => Byte() switch
    {
        0 => false,
        1 => true,
        byte other => throw new ProtocolException($"A yes or no holds {other}."),
    };

    public short Short() => BinaryPrimitives.ReadInt16LittleEndian(Take(2));

    public int Int() => BinaryPrimitives.ReadInt32LittleEndian(Take(4));

    public long Long() => BinaryPrimitives.ReadInt64LittleEndian(Take(8));

    public float Float() => BitConverter.Int32BitsToSingle(Int());

    public double Double() => BitConverter.Int64BitsToDouble(Long());

    public string Text()
    {
        CountObject();
        var text = Take(Length(bytesEach: 1));
        try
        {
            return _utf8.GetString(text);
        }
        catch (DecoderFallbackException)
        {
            throw new ProtocolException("A text is not UTF-8.");
        }
    }

    public T[] Array<T>(int bytesEach, Func<MessageReader, T> read)
    {
        CountObject();
        var length = Length(bytesEach);
        if (length == 0)
            return [];

        var values = new T[length];
        for (var i = 0; i < length; i++)
            values[i] = read(this);
        return values;
    }

    public string[] Texts() => Array(1, static from => from.Text());

    public int[] Ints() => Array(4, static from => from.Int());

    public Table Table()
    {
        CountObject();
        if (++_depth > Limits.Depth)
            throw new ProtocolException($"Tables lie more than {Limits.Depth} deep in tables.");

        var table = new Table();
        for (var left = Length(bytesEach: 3); left > 0; left--)
        {
            var key = Key();
            if (table.ContainsKey(key))
                throw new ProtocolException("A table holds one key twice.");
            table.Add(key, Value());
        }

        _depth--;
        return table;
    }

    /// <summary>Says that the message is over; bytes left behind mean that the two sides read it differently.</summary>
    public void End()
    {
        if (_at != bytes.Length)
            throw new ProtocolException($"{bytes.Length - _at} bytes follow the end of a message.");
    }

    private object Key() => (ValueType)Byte() switch
    {
        ValueType.Byte => ByteKey.Of(Byte()),
        ValueType.Text => Text(),
        ValueType other => throw new ProtocolException($"A key has the type {(byte)other}; only bytes and texts are keys."),
    };

    private object? Value() => (ValueType)Byte() switch
    {
        ValueType.Null => null,
        ValueType.Bool => Bool(),
        ValueType.Byte => ByteKey.Of(Byte()),
        ValueType.Short => Short(),
        ValueType.Int => Int(),
        ValueType.Long => Long(),
        ValueType.Float => Float(),
        ValueType.Double => Double(),
        ValueType.Text => Text(),
        ValueType.Table => Table(),
        ValueType.Bools => Array(1, static from => from.Bool()),
        ValueType.Bytes => Bytes(),
        ValueType.Shorts => Shorts(),
        ValueType.Ints => Ints(),
        ValueType.Longs => Array(8, static from => from.Long()),
        ValueType.Floats => Array(4, static from => from.Float()),
        ValueType.Doubles => Array(8, static from => from.Double()),
        ValueType.Texts => Texts(),
        ValueType.Tables => Array(1, static from => from.Table()),
        ValueType.ByteRows => Array(1, static from => from.Bytes()),
        ValueType.ShortRows => Array(1, static from => from.Shorts()),
        ValueType.IntRows => Array(1, static from => from.Ints()),
        ValueType other => throw new ProtocolException($"A value has the unknown type {(byte)other}."),
    };

    private byte[] Bytes()
    {
        CountObject();
        return Take(Length(bytesEach: 1)).ToArray();
    }

    private short[] Shorts() => Array(2, static from => from.Short());

    /// <summary>A number of things of which each takes at least this many of the bytes still to come.</summary>
    private int Length(int bytesEach)
    {
        var length = 0;
        var shift = 0;
        byte group;
        do
        {
            if (shift > 21)
                throw new ProtocolException("A length is longer than any message.");
            group = Byte();
            length |= (group & 0x7f) << shift;
            shift += 7;
        }
        while (group >= 0x80);

        return length <= (bytes.Length - _at) / bytesEach
            ? length
            : throw new ProtocolException($"{length} values are announced and only {bytes.Length - _at} bytes follow.");
    }

    private ReadOnlySpan<byte> Take(int count)
    {
        if (count > bytes.Length - _at)
            throw new ProtocolException("A message ends too early.");

        var taken = bytes.Span.Slice(_at, count);
        _at += count;
        return taken;
    }

    private void CountObject()
    {
        if (++_objects > Limits.Objects)
            throw new ProtocolException($"A message holds more than {Limits.Objects} tables, texts and rows.");
    }
}
