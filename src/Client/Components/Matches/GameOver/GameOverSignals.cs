namespace Components.GameOver;

/// <summary>The player leaves the result for the lobby.</summary>
public sealed class BackSignal;

/// <summary>Everything that the match has brought is on the screen, and the player may go on.</summary>
public sealed class RewardsShownSignal;

/// <summary>Another match like the last one.</summary>
public sealed class PlayAgainSignal;

/// <summary>Another match with the same opponent.</summary>
public sealed class RematchSignal;
