namespace Protocol.Realtime;

/// <summary>Hears what becomes of wishes for a room. Each part may be left out.</summary>
public interface IMatchmakingWatcher
{
    /// <summary>The room was made for this client; <see cref="JoinedRoom"/> follows.</summary>
    void CreatedRoom()
    {
    }

    void CreateRoomFailed(short returnCode, string message)
    {
    }

    void JoinedRoom()
    {
    }

    void JoinRoomFailed(short returnCode, string message)
    {
    }

    void JoinRandomRoomFailed(short returnCode, string message)
    {
    }

    /// <summary>The client is out of the room: it left, the server closed the room, or the connection is gone.</summary>
    void LeftRoom()
    {
    }
}
