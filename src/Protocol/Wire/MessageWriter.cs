using System.Buffers;
using System.Buffers.Binary;
using System.Text;

namespace Protocol.Wire;

/// <summary>Writes the fields of one message: numbers with their lowest byte first, lengths in seven-bit groups.</summary>
internal sealed class MessageWriter
{
    private readonly ArrayBufferWriter<byte> _bytes = new(256);
    private int _depth;

    public byte[] ToArray() => _bytes.WrittenSpan.ToArray();

    public void Byte(byte value)
    {
        _bytes.GetSpan(1)[0] = value;
        _bytes.Advance(1);
    }

    public void Bool(bool value) => Byte(value ? (byte)1 : (byte)0);

    public void Short(short value)
    {
        BinaryPrimitives.WriteInt16LittleEndian(_bytes.GetSpan(2), value);
        _bytes.Advance(2);
    }

    public void Int(int value)
    {
        BinaryPrimitives.WriteInt32LittleEndian(_bytes.GetSpan(4), value);
        _bytes.Advance(4);
    }

    public void Long(long value)
    {
        BinaryPrimitives.WriteInt64LittleEndian(_bytes.GetSpan(8), value);
        _bytes.Advance(8);
    }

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
        Encoding.UTF8.GetBytes(value, _bytes.GetSpan(length));
        _bytes.Advance(length);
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
        _bytes.Write(values);
    }

    private void Shorts(short[] values) => Array(values, static (to, value) => to.Short(value));

    public void Ints(int[] values) => Array(values, static (to, value) => to.Int(value));
}
