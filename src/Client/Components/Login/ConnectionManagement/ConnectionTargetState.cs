namespace Components.ConnectionManagement;

/// <summary>Where the client wants to be.</summary>
public enum ConnectionTargetState
{
    /// <summary>Wherever it is.</summary>
    None = 0,
    Lobby = 1,
    CreateRandomRoom = 2,
    JoinRandomRoom = 3,

    /// <summary>The room of an invitation.</summary>
    JoinSpecificRoom = 4,

    /// <summary>The last room.</summary>
    Rejoin = 5,
    Disconnected = 6,
    CreateRoomForFriend = 7,
    CreateTournamentRoom = 8,
}
