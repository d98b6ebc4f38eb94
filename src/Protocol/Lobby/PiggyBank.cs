namespace Protocol.Lobby;

[Request(NetworkCodes.Master.EventPiggyBankInfo)]
public sealed record AskForPiggyBank;

/// <summary>The pig of power dice.</summary>
/// <param name="MinDice">From so many on it can be bought.</param>
/// <param name="TurnsPerDie">Turns that the player plays for each step.</param>
/// <param name="Step">Dice that a step adds.</param>
/// <param name="IsPurchased">It is broken, and fills again when the event begins anew.</param>
[Answer(NetworkCodes.Master.EventPiggyBankInfo)]
public sealed record PiggyBankState(int MinDice, int MaxDice, int Dice, int TurnsPerDie, int Step, string ProductId, bool IsPurchased);
