namespace Protocol.Realtime;

/// <summary>Where the client is on its way between nowhere and a room.</summary>
public enum ClientState
{
    /// <summary>Nothing was started yet.</summary>
    PeerCreated,

    Connecting,
    Authenticating,

    /// <summary>Logged in, and neither in the lobby nor in a room.</summary>
    ConnectedToMaster,

    JoiningLobby,

    /// <summary>In the lobby, also while it waits for the answer to a wish for a room.</summary>
    JoinedLobby,

    Joining,

    /// <summary>In a room.</summary>
    Joined,

    Leaving,
    Disconnecting,
    Disconnected,
}
