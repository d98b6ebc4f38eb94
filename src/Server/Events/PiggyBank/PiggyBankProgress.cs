namespace Server.Accounts;

public sealed partial record EventProgress
{
    public PiggyBankProgress PiggyBank { get; init; } = new();
}

/// <param name="Turns">Played since the last die was added.</param>
/// <param name="BrokenIn">The run in which the bank was bought; it fills again in the next one.</param>
public sealed record PiggyBankProgress(int Dice = 0, int Turns = 0, int BrokenIn = 0);
