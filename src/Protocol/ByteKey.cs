namespace Protocol;

/// <summary>One shared object for each of the 256 byte keys.</summary>
internal static class ByteKey
{
    private static readonly object[] _keys = [.. Enumerable.Range(0, 256).Select(number => (object)(byte)number)];

    public static object Of(byte number) => _keys[number];
}
