using Protocol.Realtime;

namespace Core;

/// <summary>Once a frame, lets the realtime client tell what has happened since.</summary>
public sealed class NetworkService : ITick
{
    private readonly RealtimeClient _client;

    public NetworkService(RealtimeClient client)
    {
        _client = client;
        client.Failed += Debug.LogExceptionForReport;
    }

    public void Tick() => _client.Service();
}
