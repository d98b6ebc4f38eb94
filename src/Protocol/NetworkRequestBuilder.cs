namespace Protocol;

/// <summary>Builds tables whose values lie under the byte keys 0, 1, 2 and so on, each with its own type.</summary>
public static class NetworkRequestBuilder
{
    public static Table ByteKeyed<T1>(T1 p1) => Keyed(p1);

    public static Table ByteKeyed<T1, T2>(T1 p1, T2 p2) => Keyed(p1, p2);

    public static Table ByteKeyed<T1, T2, T3>(T1 p1, T2 p2, T3 p3) => Keyed(p1, p2, p3);

    public static Table ByteKeyed<T1, T2, T3, T4>(T1 p1, T2 p2, T3 p3, T4 p4) => Keyed(p1, p2, p3, p4);

    public static Table ByteKeyed<T1, T2, T3, T4, T5>(T1 p1, T2 p2, T3 p3, T4 p4, T5 p5) => Keyed(p1, p2, p3, p4, p5);

    public static Table ByteKeyed<T1, T2, T3, T4, T5, T6>(T1 p1, T2 p2, T3 p3, T4 p4, T5 p5, T6 p6) =>
        Keyed(p1, p2, p3, p4, p5, p6);

    public static Table ByteKeyed<T1, T2, T3, T4, T5, T6, T7>(T1 p1, T2 p2, T3 p3, T4 p4, T5 p5, T6 p6, T7 p7) =>
        Keyed(p1, p2, p3, p4, p5, p6, p7);

    public static Table ByteKeyed<T1, T2, T3, T4, T5, T6, T7, T8>(T1 p1, T2 p2, T3 p3, T4 p4, T5 p5, T6 p6, T7 p7, T8 p8) =>
        Keyed(p1, p2, p3, p4, p5, p6, p7, p8);

    private static Table Keyed(params ReadOnlySpan<object?> values)
    {
        var table = new Table();
        for (byte key = 0; key < values.Length; key++)
            table.Add(key, values[key]);
        return table;
    }
}
