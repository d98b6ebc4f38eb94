using Protocol.Lobby;

namespace Components.Chest;

public enum PrizeCardType { Chips = 0, PowerDice = 1, Collection = 2, Gold = 3, VIPPoints = 4 }

public enum PrizeCardState
{
    None = 0,

    /// <summary>The last part of an item was found.</summary>
    Collected = 1,

    /// <summary>The player has all parts already, and gets their worth.</summary>
    Duplicate = 2,
}

/// <summary>One card that flies out of a chest.</summary>
public record PrizeCardModel(PrizeCardType PrizeCardType, string Name, int Amount)
{
    /// <summary>Null for what this client doesn't know.</summary>
    public static PrizeCardModel? Of(ChestPrize prize) => prize switch
    {
        PartsPrize parts => new CollectionPrizeCardModel(parts),
        CurrencyPrize { Kind: "Chips" } chips => new PrizeCardModel(PrizeCardType.Chips, chips.Kind, chips.Amount),
        CurrencyPrize { Kind: "PowerDice" } dice => new PrizeCardModel(PrizeCardType.PowerDice, dice.Kind, dice.Amount),
        CurrencyPrize { Kind: "Gold" } gold => new PrizeCardModel(PrizeCardType.Gold, gold.Kind, gold.Amount),
        CurrencyPrize { Kind: "VipPoints" } points => new PrizeCardModel(PrizeCardType.VIPPoints, points.Kind, points.Amount),
        _ => null,
    };
}

/// <summary>Parts of a die or a cup.</summary>
public sealed record CollectionPrizeCardModel(PartsPrize Parts) : PrizeCardModel(PrizeCardType.Collection, Parts.Name, Parts.Amount)
{
    public PrizeCardState PrizeCardState =>
        Parts.IsDuplicate ? PrizeCardState.Duplicate : Parts.RewardAmount > 0 ? PrizeCardState.Collected : PrizeCardState.None;
}
