namespace Protocol.Lobby;

/// <summary>A match has counted for the player's horse race. It is told right before the match's result.</summary>
/// <param name="Done">Steps with this one.</param>
[Event(NetworkCodes.Game.HorseRaceProgress)]
public sealed record HorseRaceStep(int Done, int Required);
