namespace Protocol.Wire;

/// <summary>What one message may ask of its receiver.</summary>
public static class Limits
{
    /// <summary>Bytes of a message from client to server; the longest real one is a list of friends to import.</summary>
    public const int RequestBytes = 256 * 1024;

    /// <summary>Bytes of a login, which may come from anybody.</summary>
    public const int LoginBytes = 8 * 1024;

    /// <summary>Bytes of a message from server to client; the longest real ones carry the settings of all tables.</summary>
    public const int NoticeBytes = 1024 * 1024;

    /// <summary>How deep tables may lie in tables.</summary>
    public const int Depth = 16;

    /// <summary>Tables, texts and rows in one message. Each costs the receiver more memory than the sender bytes.</summary>
    public const int Objects = 50_000;
}
