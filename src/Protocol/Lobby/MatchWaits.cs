namespace Protocol.Lobby;

/// <summary>The player has come to the lobby, and a match that he hasn't left goes on.</summary>
[Event(NetworkCodes.Master.MatchWaits)]
public sealed record MatchWaits;
