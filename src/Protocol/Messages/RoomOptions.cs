namespace Protocol.Messages;

/// <summary>How a room is made.</summary>
public sealed record RoomOptions
{
    public required byte MaxPlayers { get; init; }

    /// <summary>Names of the server logic that the room needs.</summary>
    public string[] Plugins { get; init; } = [];

    /// <summary>Milliseconds for which the room stays when nobody is in it; null leaves it to the server.</summary>
    public int? EmptyRoomTtl { get; init; }

    public Table CustomProperties { get; init; } = Table.Empty;

    /// <summary>The properties that others can look for in the lobby.</summary>
    public string[] LobbyProperties { get; init; } = [];
}
