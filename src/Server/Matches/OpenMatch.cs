namespace Server.Matches;

/// <summary>A match whose stakes are taken and whose result is not booked yet.</summary>
/// <param name="Id">Unique for good.</param>
/// <param name="Accounts">The players with accounts.</param>
public sealed record OpenMatch(string Id, Stake Stake, IReadOnlyList<int> Accounts);
