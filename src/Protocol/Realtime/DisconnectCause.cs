namespace Protocol.Realtime;

public enum DisconnectCause
{
    None,

    /// <summary>The client wanted it.</summary>
    ByClient,

    /// <summary>The server closed the connection and said why.</summary>
    ByServer,

    LoginRefused,

    /// <summary>No server answers at the address.</summary>
    ConnectFailed,

    /// <summary>The connection broke.</summary>
    ConnectionLost,

    /// <summary>The server owes an answer for too long.</summary>
    Timeout,

    /// <summary>The server sent what this client does not understand.</summary>
    ProtocolError,
}
