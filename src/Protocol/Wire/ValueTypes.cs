using System.Collections.Frozen;

namespace Protocol.Wire;

/// <summary>The types a table can hold, each with the number that stands before its bytes.</summary>
internal static class ValueTypes
{
    private static readonly FrozenDictionary<Type, ValueType> _numbers = new Dictionary<Type, ValueType>
    {
        [typeof(bool)] = ValueType.Bool,
        [typeof(byte)] = ValueType.Byte,
        [typeof(short)] = ValueType.Short,
        [typeof(int)] = ValueType.Int,
        [typeof(long)] = ValueType.Long,
        [typeof(float)] = ValueType.Float,
        [typeof(double)] = ValueType.Double,
        [typeof(string)] = ValueType.Text,
        [typeof(Table)] = ValueType.Table,
        [typeof(bool[])] = ValueType.Bools,
        [typeof(byte[])] = ValueType.Bytes,
        [typeof(short[])] = ValueType.Shorts,
        [typeof(int[])] = ValueType.Ints,
        [typeof(long[])] = ValueType.Longs,
        [typeof(float[])] = ValueType.Floats,
        [typeof(double[])] = ValueType.Doubles,
        [typeof(string[])] = ValueType.Texts,
        [typeof(Table[])] = ValueType.Tables,
        [typeof(byte[][])] = ValueType.ByteRows,
        [typeof(short[][])] = ValueType.ShortRows,
        [typeof(int[][])] = ValueType.IntRows,
    }.ToFrozenDictionary();

    /// <summary>By exact type: an enumeration or an unsigned number is not silently sent as something else.</summary>
    public static bool Knows(object? value) => value is null || Knows(value.GetType());

    public static bool Knows(Type type) => _numbers.ContainsKey(type);

    public static ValueType Of(object? value) => value is null ? ValueType.Null : _numbers[value.GetType()];
}
