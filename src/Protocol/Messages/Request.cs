using Protocol.Wire;

namespace Protocol.Messages;

/// <summary>What a client may ask of the server.</summary>
public abstract record Request : Message
{
    /// <exception cref="ProtocolException">The bytes are not exactly one request.</exception>
    internal static Request Read(ReadOnlyMemory<byte> bytes)
    {
        var from = new MessageReader(bytes);
        Request request = from.Byte() switch
        {
            Login.Number => Login.Read(from),
            JoinLobby.Number => JoinLobby.Read(from),
            CreateRoom.Number => CreateRoom.Read(from),
            JoinRoom.Number => JoinRoom.Read(from),
            JoinRandomRoom.Number => JoinRandomRoom.Read(from),
            LeaveRoom.Number => LeaveRoom.Read(from),
            SetPlayerProperties.Number => SetPlayerProperties.Read(from),
            OperationCodes.Custom => CustomRequest.Read(from),
            OperationCodes.Ping => Ping.Read(from),
            OperationCodes.RaiseEvent => RaiseEvent.Read(from),
            byte other => throw new ProtocolException($"Request {other} is unknown."),
        };
        from.End();
        return request;
    }
}
