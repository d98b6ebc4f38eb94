namespace Protocol.Lobby;

/// <summary>The player has come to the lobby, and a match that he hasn't left goes on.</summary>
/// <param name="Room">Where it is played. The client remembers only the last one, which may be that of another account.</param>
[Event(NetworkCodes.Master.MatchWaits)]
public sealed record MatchWaits(string Room);
