namespace Core;

/// <summary>How far the numbered requests of matches have come. None of the numbers ever falls, except by <see cref="Reset"/>.</summary>
public interface INetworkCommandsIdWatcher
{
    /// <summary>The last request that the server says it has received.</summary>
    int LastIdReceived { get; set; }

    /// <summary>The last request that the server says it has dealt with.</summary>
    int LastIdAcknowledged { get; set; }
    int LastIdSent { get; set; }

    /// <summary>The next request is number 1 again.</summary>
    void Reset();
}

public sealed class NetworkCommandsIdWatcher : INetworkCommandsIdWatcher
{
    private int _lastIdReceived;
    private int _lastIdAcknowledged;
    private int _lastIdSent;

    public NetworkCommandsIdWatcher() => Reset();

    public int LastIdReceived
    {
        get => _lastIdReceived;
        set => _lastIdReceived = Math.Max(_lastIdReceived, value);
    }

    public int LastIdAcknowledged
    {
        get => _lastIdAcknowledged;
        set => _lastIdAcknowledged = Math.Max(_lastIdAcknowledged, value);
    }

    public int LastIdSent
    {
        get => _lastIdSent;
        set => _lastIdSent = Math.Max(_lastIdSent, value);
    }

    public void Reset()
    {
        (_lastIdReceived, _lastIdAcknowledged, _lastIdSent) = (0, 0, 0);
        NetworkRequestFactory.ResetIdCounter();
    }
}
