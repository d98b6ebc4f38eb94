namespace Server.Accounts;

/// <summary>What a player has bought, and what the shop has for him.</summary>
public sealed record Shopping
{
    /// <summary>Every purchase in the store that was credited, by its transaction; none is credited twice.</summary>
    public IReadOnlyList<string> Transactions { get; init; } = [];

    /// <summary>The period of the lots in which the following were bought; in a later one they count for nothing.</summary>
    public int LotPeriod { get; init; }

    public IReadOnlyList<string> BoughtLots { get; init; } = [];

    /// <summary>Adverts watched for each lot.</summary>
    public IReadOnlyDictionary<string, int> LotAdverts { get; init; } = new Dictionary<string, int>();

    /// <summary>The end of the one offer for beginners; null before it began.</summary>
    public DateTimeOffset? StarterUntil { get; init; }

    /// <summary>As of a period: a new one begins with all lots.</summary>
    public Shopping In(int period) => period == LotPeriod ? this : Renewed() with { LotPeriod = period };

    public Shopping Renewed() => this with { BoughtLots = [], LotAdverts = new Dictionary<string, int>() };
}
