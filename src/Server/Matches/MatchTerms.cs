using Protocol;

namespace Server.Matches;

/// <summary>The answer to a client that wants to create a room.</summary>
/// <param name="Refusal">The message to refuse with, or null.</param>
/// <param name="Additions">Room properties to add before the join is confirmed.</param>
public sealed record MatchTerms(string? Refusal, Table Additions);
