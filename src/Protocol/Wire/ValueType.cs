namespace Protocol.Wire;

internal enum ValueType : byte
{
    Null = 0,
    Bool = 1,
    Byte = 2,
    Short = 3,
    Int = 4,
    Long = 5,
    Float = 6,
    Double = 7,
    Text = 8,
    Table = 9,

    Bools = 17,
    Bytes = 18,
    Shorts = 19,
    Ints = 20,
    Longs = 21,
    Floats = 22,
    Doubles = 23,
    Texts = 24,
    Tables = 25,

    ByteRows = 34,
    ShortRows = 35,
    IntRows = 36,
}
