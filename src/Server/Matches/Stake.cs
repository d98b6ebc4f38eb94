namespace Server.Matches;

/// <summary>What each player pays to take part.</summary>
public readonly record struct Stake(StakeCurrency Currency, int Amount);
