namespace Protocol;

/// <summary>What a player can be given.</summary>
public enum RewardType
{
    Chips = 0,
    Xp = 1,
    Chest = 2,
    PowerDice = 3,
    Gold = 4,
    Cards = 5,
    VipPoints = 6,
    CollectionItem = 7,
    Fp = 8,
    QuickPhrase = 9,
    Emoji = 10,
    Vip = 11,
    RareCard = 12,
    EpicCard = 13,
    Vip1 = 14,
    Vip7 = 15,
    RareDiceParts = 16,
    RareCupParts = 17,
    EpicDiceParts = 18,
    EpicCupParts = 19,
    Dice = 20,
    Cup = 21,
    Perk = 22,
}
