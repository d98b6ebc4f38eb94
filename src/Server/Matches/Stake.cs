using Protocol;
using Server.Settings;

namespace Server.Matches;

/// <summary>What each player pays to take part.</summary>
/// <param name="Currency">Chips or power dice.</param>
public readonly record struct Stake(RewardType Currency, int Amount);
