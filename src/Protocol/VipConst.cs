namespace Protocol;

/// <summary>Keys of the rights that the game acts on.</summary>
public static class VipConst
{
    /// <summary>One more league star for a won duel.</summary>
    public const string Star = "AdditionalLadderStar";

    /// <summary>One more chest may open meanwhile.</summary>
    public const string ChestSlot = "AdditionalChestSlot";
    public const string NoAds = "RemoveInterstitial";

    /// <summary>Per cent of a lost duel's stake that come back.</summary>
    public const string Cashback = "DuelCoeff";
}
