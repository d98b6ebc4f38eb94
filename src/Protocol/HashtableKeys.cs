namespace Protocol;

/// <summary>Ready-made byte keys 0 to 30, so that reading a table creates no key objects.</summary>
public static class HashtableKeys
{
    public static readonly object Byte0 = ByteKey.Of(0);
    public static readonly object Byte1 = ByteKey.Of(1);
    public static readonly object Byte2 = ByteKey.Of(2);
    public static readonly object Byte3 = ByteKey.Of(3);
    public static readonly object Byte4 = ByteKey.Of(4);
    public static readonly object Byte5 = ByteKey.Of(5);
    public static readonly object Byte6 = ByteKey.Of(6);
    public static readonly object Byte7 = ByteKey.Of(7);
    public static readonly object Byte8 = ByteKey.Of(8);
    public static readonly object Byte9 = ByteKey.Of(9);
    public static readonly object Byte10 = ByteKey.Of(10);
    public static readonly object Byte11 = ByteKey.Of(11);
    public static readonly object Byte12 = ByteKey.Of(12);
    public static readonly object Byte13 = ByteKey.Of(13);
    public static readonly object Byte14 = ByteKey.Of(14);
    public static readonly object Byte15 = ByteKey.Of(15);
    public static readonly object Byte16 = ByteKey.Of(16);
    public static readonly object Byte17 = ByteKey.Of(17);
    public static readonly object Byte18 = ByteKey.Of(18);
    public static readonly object Byte19 = ByteKey.Of(19);
    public static readonly object Byte20 = ByteKey.Of(20);
    public static readonly object Byte21 = ByteKey.Of(21);
    public static readonly object Byte22 = ByteKey.Of(22);
    public static readonly object Byte23 = ByteKey.Of(23);
    public static readonly object Byte24 = ByteKey.Of(24);
    public static readonly object Byte25 = ByteKey.Of(25);
    public static readonly object Byte26 = ByteKey.Of(26);
    public static readonly object Byte27 = ByteKey.Of(27);
    public static readonly object Byte28 = ByteKey.Of(28);
    public static readonly object Byte29 = ByteKey.Of(29);
    public static readonly object Byte30 = ByteKey.Of(30);
}
