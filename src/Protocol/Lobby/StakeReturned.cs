namespace Protocol.Lobby;

/// <summary>The server stopped in the middle of the player's match, and he has his stake back. Told once.</summary>
[Event(NetworkCodes.Master.StakeReturned)]
public sealed record StakeReturned;
