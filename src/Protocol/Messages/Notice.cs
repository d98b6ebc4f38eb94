using Protocol.Wire;

namespace Protocol.Messages;

/// <summary>What the server may tell a client, asked or unasked.</summary>
public abstract record Notice : Message
{
    /// <exception cref="ProtocolException">The bytes are not exactly one notice.</exception>
    internal static Notice Read(ReadOnlyMemory<byte> bytes)
    {
        var from = new MessageReader(bytes);
        Notice notice = from.Byte() switch
        {
            LoggedIn.Number => new LoggedIn(),
            LoginRefused.Number => LoginRefused.Read(from),
            LobbyJoined.Number => new LobbyJoined(),
            RoomJoined.Number => RoomJoined.Read(from),
            RoomRefused.Number => RoomRefused.Read(from),
            RoomLeft.Number => new RoomLeft(),
            PlayerEntered.Number => PlayerEntered.Read(from),
            PlayerLeft.Number => PlayerLeft.Read(from),
            PlayerPropertiesChanged.Number => PlayerPropertiesChanged.Read(from),
            RoomPropertiesChanged.Number => RoomPropertiesChanged.Read(from),
            ServerEvent.Number => ServerEvent.Read(from),
            OperationResponse.Number => OperationResponse.Read(from),
            PushNotification.Number => PushNotification.Read(from),
            Goodbye.Number => Goodbye.Read(from),
            byte other => throw new ProtocolException($"Notice {other} is unknown."),
        };
        from.End();
        return notice;
    }
}
