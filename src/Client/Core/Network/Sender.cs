using Protocol.Realtime;

namespace Core;

/// <summary>Sends to the game server. Nobody is told whether it could be sent: only the answer tells.</summary>
public interface ISender
{
    /// <summary>Raises an event in the room.</summary>
    void RaiseEvent(byte eventCode, Table eventContent);

    /// <summary>Sends a request of <see cref="NetworkCodes.Master"/>.</summary>
    void OpCustomCommand(short commandCode, Table content);
}

public sealed class Sender(RealtimeClient client) : ISender
{
    /// <summary>The client has written it down before its call returns, so one table serves all requests.</summary>
    private readonly Table _parameters = new();

    public void RaiseEvent(byte eventCode, Table eventContent) => client.RaiseEvent(eventCode, eventContent);

    public void OpCustomCommand(short commandCode, Table content)
    {
        _parameters.Clear();
        _parameters.Add(ParameterCodes.RequestCode, commandCode);
        _parameters.Add(ParameterCodes.Content, content);
        client.OpCustomCommand(_parameters);
    }
}
