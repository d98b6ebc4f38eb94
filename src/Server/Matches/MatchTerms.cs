using Protocol;

namespace Server.Matches;

/// <summary>The answer to a client that wants to create a room.</summary>
/// <param name="Refusal">The message to refuse with, or null.</param>
/// <param name="Properties">
/// All properties of the room, written anew from what was understood: nothing else that the client has sent reaches the
/// next player.
/// </param>
public sealed record MatchTerms(string? Refusal, Table Properties);
