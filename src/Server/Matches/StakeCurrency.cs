namespace Server.Matches;

/// <summary>Numbered like the reward types that players see.</summary>
public enum StakeCurrency
{
    Chips = 0,
    PowerDice = 3,
}
