namespace Protocol.Realtime;

/// <summary>Hears how the connection fares. Each part may be left out.</summary>
public interface IConnectionWatcher
{
    void ConnectedToMaster()
    {
    }

    /// <summary>The server does not accept the login; the connection ends after this.</summary>
    void LoginRefused(string message)
    {
    }

    void Disconnected(DisconnectCause cause)
    {
    }
}
