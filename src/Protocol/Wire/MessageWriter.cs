using System.Buffers;
using System.Buffers.Binary;
using System.Text;

namespace Protocol.Wire;

/// <summary>Writes the fields of one message: numbers with their lowest byte first, lengths in seven-bit groups.</summary>
internal sealed class MessageWriter
{
    private byte[] _bytes = ArrayPool<byte>.Shared.Rent(1024);
    private int _length;
    private int _depth;

    /// <summary>What was written. Nothing can be added afterwards.</summary>
    public byte[] ToArray()
    {
        var message = _bytes.AsSpan(0, _length).ToArray();
        ArrayPool<byte>.Shared.Return(_bytes);
        (_bytes, _length) = ([], 0);
        return message;
    }

    public void Byte(byte value) => Next(1)[0] = value;

    public void Bool(bool value) => Byte(value ? (byte)1 : (byte)0);

    public void Short(short value) => BinaryPrimitives.WriteInt16LittleEndian(Next(2), value);

    public void Int(int value) => BinaryPrimitives.WriteInt32LittleEndian(Next(4), value);

    public void Long(long value) => BinaryPrimitives.WriteInt64LittleEndian(Next(8), value);

    public void Float(float value) => Int(BitConverter.SingleToInt32Bits(value));

    public void Double(double value) => Long(BitConverter.DoubleToInt64Bits(value));

    public void Length(int value)
    {
        for (; value >= 0x80; value >>= 7)
            Byte((byte)(value | 0x80));
        Byte((byte)value);
    }

    public void Text(string value)
    {
        var length = Encoding.UTF8.GetByteCount(value);
        Length(length);
        Encoding.UTF8.GetBytes(value, Next(length));
    }

    public void Array<T>(T[] values, Action<MessageWriter, T> write)
    {
        Length(values.Length);
        foreach (var value in values)
            write(this, value);
    }

    public void Texts(string[] values) => Array(values, static (to, value) => to.Text(value));

    public void Table(Table table)
    {
        if (++_depth > Limits.Depth)
            throw new InvalidOperationException($"A message holds tables in tables, at most {Limits.Depth} deep.");

        Length(table.Count);
        foreach (var (key, value) in table)
        {
            Value(key);
            Value(value);
        }

        _depth--;
    }

    private void Value(object? value)
    {
        var type = ValueTypes.Of(value);
        Byte((byte)type);
        switch (type)
        {
            case ValueType.Null:
                break;
            case ValueType.Bool:
                Bool((bool)value!);
                break;
            case ValueType.Byte:
                Byte((byte)value!);
                break;
            case ValueType.Short:
                Short((short)value!);
                break;
            case ValueType.Int:
                Int((int)value!);
                break;
            case ValueType.Long:
                Long((long)value!);
                break;
            case ValueType.Float:
                Float((float)value!);
                break;
            case ValueType.Double:
                Double((double)value!);
                break;
            case ValueType.Text:
                Text((string)value!);
                break;
            case ValueType.Table:
                Table((Table)value!);
                break;
            case ValueType.Bools:
                Array((bool[])value!, static (to, item) => to.Bool(item));
                break;
            case ValueType.Bytes:
                Bytes((byte[])value!);
                break;
            case ValueType.Shorts:
                Shorts((short[])value!);
                break;
            case ValueType.Ints:
                Ints((int[])value!);
                break;
            case ValueType.Longs:
                Array((long[])value!, static (to, item) => to.Long(item));
                break;
            case ValueType.Floats:
                Array((float[])value!, static (to, item) => to.Float(item));
                break;
            case ValueType.Doubles:
                Array((double[])value!, static (to, item) => to.Double(item));
                break;
            case ValueType.Texts:
                Texts((string[])value!);
                break;
            case ValueType.Tables:
                Array((Table[])value!, static (to, item) => to.Table(item));
                break;
            case ValueType.ByteRows:
                Array((byte[][])value!, static (to, row) => to.Bytes(row));
                break;
            case ValueType.ShortRows:
                Array((short[][])value!, static (to, row) => to.Shorts(row));
                break;
            case ValueType.IntRows:
                Array((int[][])value!, static (to, row) => to.Ints(row));
                break;
        }
    }

    private void Bytes(byte[] values)
    {
        Length(values.Length);
        values.CopyTo(Next(values.Length));
    }

    private void Shorts(short[] values) => Array(values, static (to, value) => to.Short(value));

    public void Ints(int[] values) => Array(values, static (to, value) => to.Int(value));

    /// <summary>Room for the next bytes.</summary>
    private Span<byte> Next(int count)
    {
        if (_bytes.Length - _length < count)
        {
            var longer = ArrayPool<byte>.Shared.Rent(Math.Max(_length + count, 2 * _bytes.Length));
            _bytes.AsSpan(0, _length).CopyTo(longer);
            ArrayPool<byte>.Shared.Return(_bytes);
            _bytes = longer;
        }

        _length += count;
        return _bytes.AsSpan(_length - count, count);
    }
}
