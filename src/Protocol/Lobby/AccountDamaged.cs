namespace Protocol.Lobby;

/// <summary>The server's disk has damaged the player's account. Told once.</summary>
/// <param name="IsLost">Nothing was left of it, and he begins anew; else it is as it was when the last good copy was made.</param>
[Event(NetworkCodes.Master.AccountDamaged)]
public sealed record AccountDamaged(bool IsLost);
