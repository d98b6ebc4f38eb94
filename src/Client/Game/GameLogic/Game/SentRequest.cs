using Protocol.Realtime;

namespace GameLogic;

/// <summary>A game request, and over which connection it went.</summary>
/// <param name="Room">The client's room at that time, or null. Whoever connects anew finds his room as a new object.</param>
public readonly record struct SentRequest(int Id, Room? Room);
